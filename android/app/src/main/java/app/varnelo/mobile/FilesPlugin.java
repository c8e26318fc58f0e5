package app.varnelo.mobile;

import android.content.ContentResolver;
import android.content.Intent;
import android.database.Cursor;
import android.net.Uri;
import android.os.Environment;
import android.provider.OpenableColumns;
import android.util.Base64;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.io.File;
import java.io.FileOutputStream;
import java.io.IOException;
import java.io.InputStream;
import java.io.OutputStream;
import java.util.UUID;

/** Files that come from other applications, and files on their way to them. */
@CapacitorPlugin(name = "Files")
public class FilesPlugin extends Plugin {

    @Override
    protected void handleOnNewIntent(Intent intent) {
        if (!Intent.ACTION_SEND.equals(intent.getAction())) return;
        Uri file = intent.getParcelableExtra(Intent.EXTRA_STREAM);
        // Some applications share formatted text, which is no String.
        CharSequence text = intent.getCharSequenceExtra(Intent.EXTRA_TEXT);
        // A file that still lies in a cloud takes its time: neither the screen nor the page's calls may wait for it.
        new Thread(() -> {
            JSObject item = new JSObject();
            try {
                if (file != null) item.put("path", takeIn(file)).put("type", resolver().getType(file));
                else if (text != null) item.put("text", text.toString());
                else return;
                getBridge().execute(() -> notifyListeners("shared", item, true));
            } catch (IOException | RuntimeException gone) {
                // As if nothing had been shared.
            }
        }).start();
    }

    /** Only what another application offers: a path or an address of our own would lead to our own secrets. */
    private String takeIn(Uri uri) throws IOException {
        boolean isOurs = String.valueOf(uri.getAuthority()).contains(getContext().getPackageName());
        if (!ContentResolver.SCHEME_CONTENT.equals(uri.getScheme()) || isOurs) throw new IOException("Not shared");
        File file = fileIn("shared/" + UUID.randomUUID(), nameOf(uri));
        try (InputStream from = resolver().openInputStream(uri)) {
            copy(from, new FileOutputStream(file));
        }
        return file.getPath();
    }

    private String nameOf(Uri uri) {
        String[] columns = { OpenableColumns.DISPLAY_NAME };
        try (Cursor rows = resolver().query(uri, columns, null, null, null)) {
            if (rows != null && rows.moveToFirst() && rows.getString(0) != null) return rows.getString(0);
        }
        return "file";
    }

    /** Takes a file from the page piece by piece: one text with all of it would not fit into a cheap phone's memory. */
    @PluginMethod
    public void append(PluginCall call) {
        File file = fileIn("outgoing/" + lastPart(call.getString("folder")), call.getString("name"));
        try (FileOutputStream out = new FileOutputStream(file, true)) {
            out.write(Base64.decode(call.getString("data", ""), Base64.DEFAULT));
            call.resolve(new JSObject().put("path", file.getPath()));
        } catch (IOException failure) {
            call.reject("The disk is full");
        }
    }

    /** What users shared or saved is theirs alone. */
    @PluginMethod
    public void forget(PluginCall call) {
        delete(new File(getContext().getCacheDir(), "shared"));
        delete(new File(getContext().getCacheDir(), "outgoing"));
        // Photos taken from within the application.
        delete(getContext().getExternalFilesDir(Environment.DIRECTORY_PICTURES));
        call.resolve();
    }

    private File fileIn(String folder, String name) {
        File place = new File(getContext().getCacheDir(), folder);
        place.mkdirs();
        return new File(place, lastPart(name));
    }

    /** Other applications may name a file "../../x". */
    private static String lastPart(String name) {
        return new File("/" + name).getName();
    }

    private ContentResolver resolver() {
        return getContext().getContentResolver();
    }

    static void copy(InputStream from, OutputStream to) throws IOException {
        try (OutputStream out = to) {
            byte[] buffer = new byte[65536];
            for (int count = from.read(buffer); count >= 0; count = from.read(buffer)) out.write(buffer, 0, count);
        }
    }

    /** With all that is in it. */
    static void delete(File file) {
        if (file == null) return;
        File[] inside = file.listFiles();
        if (inside != null) for (File each : inside) delete(each);
        file.delete();
    }
}
