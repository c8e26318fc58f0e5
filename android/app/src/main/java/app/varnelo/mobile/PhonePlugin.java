package app.varnelo.mobile;

import android.content.ActivityNotFoundException;
import android.content.Context;
import android.content.Intent;
import android.content.pm.PackageInfo;
import android.content.pm.PackageManager;
import android.content.res.Configuration;
import android.media.AudioDeviceInfo;
import android.media.AudioManager;
import android.net.Uri;
import android.os.Build;
import android.view.HapticFeedbackConstants;
import android.webkit.WebSettings;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.getcapacitor.util.WebColor;

/** The phone itself: what it is, its bars, its loudspeaker, its other applications. */
@CapacitorPlugin(name = "Phone")
public class PhonePlugin extends Plugin {

    private Integer barColor;

    /** Runs before the first page loads: a later change would load it twice. */
    @Override
    public void load() {
        String agent = "VarneloApp/" + packageInfo().versionName + " (android; Android " + Build.VERSION.RELEASE + ")";
        WebSettings settings = getBridge().getWebView().getSettings();
        settings.setUserAgentString(agent);
        // The phone's text size. The view's own zoom would enlarge letters, but not the room that rem makes for them.
        settings.setTextZoom(100);
        settings.setDefaultFontSize(Math.round(16 * getContext().getResources().getConfiguration().fontScale));
    }

    /** Web views before version 140 leave the room behind the phone's bars to the window. */
    @PluginMethod
    public void colorBars(PluginCall call) {
        barColor = WebColor.parseColor(call.getString("color"));
        getActivity().runOnUiThread(this::paintWindow);
        call.resolve();
    }

    /** Capacitor paints it in the theme's colour when the phone is turned. */
    @Override
    protected void handleOnConfigurationChanged(Configuration turned) {
        if (barColor != null) getBridge().getWebView().post(this::paintWindow);
    }

    private void paintWindow() {
        getActivity().getWindow().getDecorView().setBackgroundColor(barColor);
    }

    @PluginMethod
    public void describe(PluginCall call) {
        PackageInfo info = packageInfo();
        JSObject phone = new JSObject();
        phone.put("version", info.versionName);
        phone.put("build", String.valueOf(info.versionCode));
        phone.put("manufacturer", Build.MANUFACTURER);
        phone.put("model", Build.MODEL);
        phone.put("androidRelease", Build.VERSION.RELEASE);
        call.resolve(phone);
    }

    @PluginMethod
    public void tap(PluginCall call) {
        int kind = switch (call.getString("strength", "")) {
            case "light" -> HapticFeedbackConstants.VIRTUAL_KEY;
            case "medium" -> HapticFeedbackConstants.KEYBOARD_TAP;
            default -> HapticFeedbackConstants.CLOCK_TICK;
        };
        getActivity().runOnUiThread(() -> getBridge().getWebView().performHapticFeedback(kind));
        call.resolve();
    }

    @PluginMethod
    public void openOutside(PluginCall call) {
        JSObject answer = new JSObject();
        try {
            Intent intent = new Intent(Intent.ACTION_VIEW, Uri.parse(call.getString("address")));
            getActivity().startActivity(intent.addCategory(Intent.CATEGORY_BROWSABLE));
            answer.put("isOpen", true);
        } catch (ActivityNotFoundException | SecurityException refusal) {
            answer.put("isOpen", false);
        }
        call.resolve(answer);
    }

    /** A headset stays in use. */
    @PluginMethod
    public void useLoudspeaker(PluginCall call) {
        AudioManager audio = (AudioManager) getContext().getSystemService(Context.AUDIO_SERVICE);
        if (Build.VERSION.SDK_INT < Build.VERSION_CODES.S) {
            if (!audio.isWiredHeadsetOn() && !audio.isBluetoothScoOn()) audio.setSpeakerphoneOn(true);
        } else {
            AudioDeviceInfo now = audio.getCommunicationDevice();
            if (now == null || now.getType() == AudioDeviceInfo.TYPE_BUILTIN_EARPIECE) {
                for (AudioDeviceInfo device : audio.getAvailableCommunicationDevices()) {
                    if (device.getType() == AudioDeviceInfo.TYPE_BUILTIN_SPEAKER) audio.setCommunicationDevice(device);
                }
            }
        }
        call.resolve();
    }

    private PackageInfo packageInfo() {
        try {
            return getContext().getPackageManager().getPackageInfo(getContext().getPackageName(), 0);
        } catch (PackageManager.NameNotFoundException impossible) {
            throw new IllegalStateException(impossible);
        }
    }
}
