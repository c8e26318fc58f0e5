package app.varnelo.mobile;

import android.content.Intent;
import android.os.Bundle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle state) {
        // Android starts a closed application anew with its old intent: that link or file has been opened before.
        boolean isRepeated = (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (state != null || isRepeated) setIntent(new Intent(Intent.ACTION_MAIN));
        registerPlugin(PhonePlugin.class);
        registerPlugin(SecurityPlugin.class);
        registerPlugin(FilesPlugin.class);
        registerPlugin(SavingPlugin.class);
        registerPlugin(NoticesPlugin.class);
        super.onCreate(state);
    }
}
