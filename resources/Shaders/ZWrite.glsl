#pragma color none
#pragma queue 3200
// Drawn after everything transparent behind a figure, whose depth would hide the flag and the aim's sign.
vec4 Surface(Point point) { return vec4(0.0); }
