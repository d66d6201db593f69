#pragma blend alpha
#pragma queue 3201
#pragma value _Alpha 1
uniform float _Alpha;
vec4 Surface(Point point) { return Lit(point) * _Alpha; }
