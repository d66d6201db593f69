#pragma color none
#pragma queue 2999
vec4 Surface(Point point) { return vec4(0.0); }
