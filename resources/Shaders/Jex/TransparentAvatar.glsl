#pragma blend alpha
#pragma depth read
#pragma queue 3201
#pragma value _Alpha 1
// Drawn after "ZWrite" has written the figure's depth, so that only its nearest surface is visible.
uniform float _Alpha;
vec4 Surface(Point point) { return Lit(point) * _Alpha; }
