package zorna;

import android.content.Intent;
import android.os.Bundle;

import org.qtproject.qt.android.bindings.QtActivity;

/** Hands each link to the client once. The client reads the one that it is started with from the intent. */
public class ClientActivity extends QtActivity {
    @Override
    public void onCreate(Bundle savedInstanceState) {
        // Android comes back to an app that it has ended with the link that once opened it.
        boolean isFromHistory = (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (savedInstanceState != null || isFromHistory) {
            getIntent().setAction(Intent.ACTION_MAIN);
        }
        super.onCreate(savedInstanceState);
    }

    @Override
    protected void onNewIntent(Intent intent) {
        // While the client is still starting, nobody else hears of the link.
        setIntent(intent);
        super.onNewIntent(intent);
    }
}
