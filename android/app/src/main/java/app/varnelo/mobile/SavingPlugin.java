package app.varnelo.mobile;

import android.Manifest;
import android.app.Activity;
import android.content.ContentResolver;
import android.content.ContentValues;
import android.content.Intent;
import android.media.MediaScannerConnection;
import android.net.Uri;
import android.os.Build;
import android.os.Environment;
import android.provider.DocumentsContract;
import android.provider.MediaStore;
import androidx.activity.result.ActivityResult;
import com.getcapacitor.JSObject;
import com.getcapacitor.PermissionState;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.ActivityCallback;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.getcapacitor.annotation.Permission;
import com.getcapacitor.annotation.PermissionCallback;
import java.io.File;
import java.io.FileInputStream;
import java.io.IOException;
import java.io.InputStream;

/** Moves files that FilesPlugin has taken from the page to where the user finds them. */
@CapacitorPlugin(
    name = "Saving",
    permissions = @Permission(alias = SavingPlugin.ALBUM, strings = Manifest.permission.WRITE_EXTERNAL_STORAGE)
)
public class SavingPlugin extends Plugin {

    static final String ALBUM = "album";

    /** The user chooses where. */
    @PluginMethod
    public void save(PluginCall call) {
        Intent intent = new Intent(Intent.ACTION_CREATE_DOCUMENT)
            .addCategory(Intent.CATEGORY_OPENABLE)
            .setType(call.getString("type"))
            .putExtra(Intent.EXTRA_TITLE, fileOf(call).getName());
        startActivityForResult(call, intent, "saveThere");
    }

    @ActivityCallback
    private void saveThere(PluginCall call, ActivityResult result) {
        boolean isChosen = result.getResultCode() == Activity.RESULT_OK && result.getData() != null;
        if (isChosen) beside(() -> moveTo(result.getData().getData(), call));
        else dismiss(call);
    }

    /** Into the phone's gallery. Before Android 10 that takes the user's permission. */
    @PluginMethod
    public void keep(PluginCall call) {
        if (mayKeep()) beside(() -> keepInAlbum(call));
        else requestPermissionForAlias(ALBUM, call, "keepIfAllowed");
    }

    @PermissionCallback
    private void keepIfAllowed(PluginCall call) {
        if (mayKeep()) beside(() -> keepInAlbum(call));
        else dismiss(call);
    }

    private boolean mayKeep() {
        return Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q || getPermissionState(ALBUM) == PermissionState.GRANTED;
    }

    private void keepInAlbum(PluginCall call) {
        String type = call.getString("type");
        String name = fileOf(call).getName();
        boolean isVideo = type.startsWith("video/");
        String folder = isVideo ? Environment.DIRECTORY_MOVIES : Environment.DIRECTORY_PICTURES;
        if (Build.VERSION.SDK_INT < Build.VERSION_CODES.Q) {
            File album = new File(Environment.getExternalStoragePublicDirectory(folder), "Varnelo");
            album.mkdirs();
            // Here nobody but us keeps two files of one name apart.
            File kept = new File(album, System.currentTimeMillis() + "-" + name);
            moveTo(Uri.fromFile(kept), call);
            MediaScannerConnection.scanFile(getContext(), new String[] { kept.getPath() }, null, null);
            return;
        }
        ContentValues entry = new ContentValues();
        entry.put(MediaStore.MediaColumns.DISPLAY_NAME, name);
        entry.put(MediaStore.MediaColumns.MIME_TYPE, type);
        entry.put(MediaStore.MediaColumns.RELATIVE_PATH, folder + "/Varnelo");
        Uri all = isVideo ? MediaStore.Video.Media.EXTERNAL_CONTENT_URI : MediaStore.Images.Media.EXTERNAL_CONTENT_URI;
        try {
            moveTo(resolver().insert(all, entry), call);
        } catch (RuntimeException refusal) {
            call.reject("The gallery doesn't take the file");
        }
    }

    private void moveTo(Uri target, PluginCall call) {
        File file = fileOf(call);
        try (InputStream from = new FileInputStream(file)) {
            FilesPlugin.copy(from, resolver().openOutputStream(target, "wt"));
            call.resolve(new JSObject().put("isSaved", true));
        } catch (IOException | RuntimeException failure) {
            remove(target);
            call.reject("The file can't be written");
        } finally {
            FilesPlugin.delete(file.getParentFile());
        }
    }

    /** Half a file is none. */
    private void remove(Uri target) {
        try {
            boolean isDocument = DocumentsContract.isDocumentUri(getContext(), target);
            if (isDocument) DocumentsContract.deleteDocument(resolver(), target);
            else if (ContentResolver.SCHEME_FILE.equals(target.getScheme())) new File(target.getPath()).delete();
            else resolver().delete(target, null, null);
        } catch (IOException | RuntimeException failure) {
            // Then it stays.
        }
    }

    /** All calls of the page share one thread: a long video would hold up the back key and the session. */
    private static void beside(Runnable work) {
        new Thread(work).start();
    }

    private void dismiss(PluginCall call) {
        FilesPlugin.delete(fileOf(call).getParentFile());
        call.resolve(new JSObject().put("isSaved", false));
    }

    private static File fileOf(PluginCall call) {
        return new File(call.getString("path"));
    }

    private ContentResolver resolver() {
        return getContext().getContentResolver();
    }
}
