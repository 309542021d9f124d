// Runs in any browser, before the app. What it asks for came with the newest version that the app needs.
if (!CSS.supports('color', 'color-mix(in srgb, red, blue)')) location.replace('/outdated.html')
