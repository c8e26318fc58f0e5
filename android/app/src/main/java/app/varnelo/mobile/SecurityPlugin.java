package app.varnelo.mobile;

import android.content.ClipData;
import android.content.ClipDescription;
import android.content.ClipboardManager;
import android.content.Context;
import android.content.SharedPreferences;
import android.os.Build;
import android.os.PersistableBundle;
import android.os.SystemClock;
import android.security.keystore.KeyGenParameterSpec;
import android.security.keystore.KeyProperties;
import android.util.Base64;
import android.view.WindowManager;
import android.webkit.WebView;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.WebViewListener;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.io.IOException;
import java.nio.charset.StandardCharsets;
import java.security.GeneralSecurityException;
import java.security.Key;
import java.security.KeyStore;
import javax.crypto.Cipher;
import javax.crypto.KeyGenerator;
import javax.crypto.spec.GCMParameterSpec;

/** Screenshots, the clipboard, and what is kept encrypted. */
@CapacitorPlugin(name = "Security")
public class SecurityPlugin extends Plugin {

    private static final String OURS = "varnelo";
    private static final String KEY = "varnelo.store";

    /** A page that loads anew shows no secret any more. */
    @Override
    public void load() {
        getBridge().addWebViewListener(new WebViewListener() {
            @Override
            public void onPageStarted(WebView page) {
                block(false);
            }
        });
    }

    @PluginMethod
    public void setSecure(PluginCall call) {
        boolean isSecure = call.getBoolean("isSecure", false);
        getActivity().runOnUiThread(() -> {
            block(isSecure);
            call.resolve();
        });
    }

    private void block(boolean isSecure) {
        int flag = WindowManager.LayoutParams.FLAG_SECURE;
        getActivity().getWindow().setFlags(isSecure ? flag : 0, flag);
    }

    @PluginMethod
    public void copy(PluginCall call) {
        String text = call.getString("text", "");
        // Newer phones show every text that is put there, an empty one too.
        if (text.isEmpty() && Build.VERSION.SDK_INT >= Build.VERSION_CODES.P) clipboard().clearPrimaryClip();
        else clipboard().setPrimaryClip(clipOf(text, call.getBoolean("isSensitive", false)));
        call.resolve();
    }

    private static ClipData clipOf(String text, boolean isSensitive) {
        ClipData clip = ClipData.newPlainText(OURS, text);
        PersistableBundle marks = new PersistableBundle();
        marks.putBoolean(ClipDescription.EXTRA_IS_SENSITIVE, isSensitive);
        clip.getDescription().setExtras(marks);
        return clip;
    }

    /** Android tells the user when an application reads what another one has copied. */
    @PluginMethod
    public void isClipOurs(PluginCall call) {
        ClipDescription clip = clipboard().getPrimaryClipDescription();
        call.resolve(new JSObject().put("isOurs", clip != null && OURS.contentEquals(String.valueOf(clip.getLabel()))));
    }

    @PluginMethod
    public void paste(PluginCall call) {
        ClipData clip = clipboard().getPrimaryClip();
        JSObject answer = new JSObject();
        if (clip != null) answer.put("text", clip.getItemAt(0).coerceToText(getContext()).toString());
        call.resolve(answer);
    }

    private ClipboardManager clipboard() {
        return (ClipboardManager) getContext().getSystemService(Context.CLIPBOARD_SERVICE);
    }

    /** All entries as one text: one decryption at each start. */
    @PluginMethod
    public void readStore(PluginCall call) {
        String sealed = store().getString("sealed", null);
        if (sealed == null) {
            call.resolve(new JSObject());
            return;
        }
        for (int triesLeft = 2; ; triesLeft--) {
            try {
                byte[] bytes = Base64.decode(sealed, Base64.NO_WRAP);
                Cipher cipher = Cipher.getInstance("AES/GCM/NoPadding");
                cipher.init(Cipher.DECRYPT_MODE, key(), new GCMParameterSpec(128, bytes, 0, 12));
                String text = new String(cipher.doFinal(bytes, 12, bytes.length - 12), StandardCharsets.UTF_8);
                call.resolve(new JSObject().put("text", text));
                return;
            } catch (GeneralSecurityException | IOException | RuntimeException failure) {
                if (triesLeft == 0) {
                    call.reject("The secure store can't be read");
                    return;
                }
                // The key store may only be busy, and the page deletes what can't be read.
                SystemClock.sleep(500);
            }
        }
    }

    @PluginMethod
    public void writeStore(PluginCall call) {
        try {
            Cipher cipher = Cipher.getInstance("AES/GCM/NoPadding");
            cipher.init(Cipher.ENCRYPT_MODE, key());
            byte[] text = cipher.doFinal(call.getString("text", "").getBytes(StandardCharsets.UTF_8));
            byte[] bytes = new byte[12 + text.length];
            System.arraycopy(cipher.getIV(), 0, bytes, 0, 12);
            System.arraycopy(text, 0, bytes, 12, text.length);
            boolean isKept = store().edit().putString("sealed", Base64.encodeToString(bytes, Base64.NO_WRAP)).commit();
            if (isKept) call.resolve();
            else call.reject("The disk is full");
        } catch (GeneralSecurityException | IOException | RuntimeException failure) {
            call.reject("The secure store can't be written");
        }
    }

    /** The key too: a broken one would break everything that follows. */
    @PluginMethod
    public void deleteStore(PluginCall call) {
        store().edit().clear().commit();
        try {
            keys().deleteEntry(KEY);
        } catch (GeneralSecurityException | IOException | RuntimeException failure) {
            // There was none.
        }
        call.resolve();
    }

    private SharedPreferences store() {
        return getContext().getSharedPreferences("secure", Context.MODE_PRIVATE);
    }

    private KeyStore keys() throws GeneralSecurityException, IOException {
        KeyStore keys = KeyStore.getInstance("AndroidKeyStore");
        keys.load(null);
        return keys;
    }

    private Key key() throws GeneralSecurityException, IOException {
        Key kept = keys().getKey(KEY, null);
        if (kept != null) return kept;
        KeyGenerator generator = KeyGenerator.getInstance("AES", "AndroidKeyStore");
        int purposes = KeyProperties.PURPOSE_ENCRYPT | KeyProperties.PURPOSE_DECRYPT;
        generator.init(
            new KeyGenParameterSpec.Builder(KEY, purposes)
                .setBlockModes(KeyProperties.BLOCK_MODE_GCM)
                .setEncryptionPaddings(KeyProperties.ENCRYPTION_PADDING_NONE)
                .setKeySize(256)
                .build()
        );
        return generator.generateKey();
    }
}
