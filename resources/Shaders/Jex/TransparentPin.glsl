#pragma blend alpha
#pragma depth read
#pragma queue 3000
#pragma value _Alpha 1
uniform float _Alpha;
vec4 Surface(Point point) { return Lit(point) * _Alpha; }
