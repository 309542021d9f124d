package com.quorrin.app;

import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        super.onCreate(savedInstanceState);
        // Pages reach below the system's bars on all phones, as Android 15 wants it.
        EdgeToEdge.enable(this);
    }
}
