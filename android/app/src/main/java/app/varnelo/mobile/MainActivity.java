package app.varnelo.mobile;

import android.content.Intent;
import android.os.Bundle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    private static final String PAGE = "page";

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
        // In place of home, which has not begun to load yet.
        String page = state == null ? null : state.getString(PAGE);
        if (page != null && getBridge() != null) getBridge().getWebView().loadUrl(page);
    }

    /** Short of memory, Android ends the application behind others: whoever comes back finds the same page. */
    @Override
    public void onSaveInstanceState(Bundle state) {
        super.onSaveInstanceState(state);
        if (getBridge() == null) return;
        String page = getBridge().getWebView().getUrl();
        // Once the web view is new enough, its error page would no longer be true.
        if (page != null && !page.equals(getBridge().getErrorUrl())) state.putString(PAGE, page);
    }
}
