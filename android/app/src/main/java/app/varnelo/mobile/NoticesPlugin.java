package app.varnelo.mobile;

import android.app.Notification;
import android.app.NotificationManager;
import android.app.PendingIntent;
import android.content.Intent;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.util.UUID;

/** Notifications of messages that arrive while the application is open. */
@CapacitorPlugin(name = "Notices")
public class NoticesPlugin extends Plugin {

    private static final String MESSAGE = "app.varnelo.mobile.message";

    /** Without the messaging service's settings in the package, asking it for anything ends the application. */
    @PluginMethod
    public void hasMessaging(PluginCall call) {
        call.resolve(new JSObject().put("value", resource("google_app_id", "string") != 0));
    }

    private int resource(String name, String kind) {
        return getContext().getResources().getIdentifier(name, kind, getContext().getPackageName());
    }

    @PluginMethod
    public void show(PluginCall call) {
        String tag = UUID.randomUUID().toString();
        // Android takes two intents for one when only their extras differ, so the tag is the action too.
        Intent tap = new Intent(getContext(), MainActivity.class)
            .setAction(tag)
            .putExtra(MESSAGE, call.getString("message"));
        int flags = PendingIntent.FLAG_IMMUTABLE | PendingIntent.FLAG_ONE_SHOT;
        Notification notification = new Notification.Builder(getContext(), call.getString("channel"))
            .setSmallIcon(resource("ic_notification", "drawable"))
            .setContentTitle(call.getString("title"))
            .setContentText(call.getString("body"))
            .setStyle(new Notification.BigTextStyle().bigText(call.getString("body")))
            .setContentIntent(PendingIntent.getActivity(getContext(), 0, tap, flags))
            .setAutoCancel(true)
            .build();
        getContext().getSystemService(NotificationManager.class).notify(tag, 0, notification);
        call.resolve();
    }

    @Override
    protected void handleOnNewIntent(Intent intent) {
        String message = intent.getStringExtra(MESSAGE);
        if (message != null) notifyListeners("opened", new JSObject().put("message", message), true);
    }
}
