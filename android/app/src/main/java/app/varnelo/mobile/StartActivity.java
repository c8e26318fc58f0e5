package app.varnelo.mobile;

import android.app.Activity;
import android.content.Intent;
import android.os.Bundle;

/**
 * What the icon opens. While the application runs, that only brings back what was shown: MainActivity, opened so itself,
 * would close the bank's page above it, and who pays has to look up the bank's code in their messages.
 */
public class StartActivity extends Activity {

    @Override
    protected void onCreate(Bundle state) {
        super.onCreate(state);
        // A tapped message comes this way too.
        Intent start = new Intent(this, MainActivity.class).replaceExtras(getIntent());
        startActivity(start.addFlags(getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY));
        finish();
    }
}
