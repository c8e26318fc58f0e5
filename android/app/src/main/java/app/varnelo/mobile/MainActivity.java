package app.varnelo.mobile;

import android.content.Intent;
import android.os.Bundle;
import android.webkit.RenderProcessGoneDetail;
import android.webkit.WebView;
import androidx.core.view.WindowCompat;
import com.getcapacitor.BridgeActivity;
import com.getcapacitor.WebViewListener;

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
        // Below Android 15 the page would lie between the phone's bars and leave room for them once more.
        WindowCompat.setDecorFitsSystemWindows(getWindow(), false);
        if (getBridge() == null) return;
        getBridge().addWebViewListener(new WebViewListener() {
            /** Otherwise Android ends the whole application when a page has taken too much memory. */
            @Override
            public boolean onRenderProcessGone(WebView view, RenderProcessGoneDetail detail) {
                recreate();
                return true;
            }
        });
        // In place of home, which has not begun to load yet.
        String page = state == null ? null : state.getString(PAGE);
        if (page != null) getBridge().getWebView().loadUrl(page);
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
