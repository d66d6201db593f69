#pragma soft
#pragma queue 1000
#pragma depth none
#pragma scenery ignore
// The painted view. It fills the screen, so it does as little as it can.
vec4 Surface(Point point) { return vec4(MainTexture(point.at).rgb, 1.0); }
