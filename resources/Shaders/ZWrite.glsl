#pragma color none
#pragma queue 3200
// Later than all that is see-through behind a figure: its depth would cut the flag and the aim's sign away.
vec4 Surface(Point point) { return vec4(0.0); }
