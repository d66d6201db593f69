#pragma blend alpha
#pragma depth read
#pragma queue 3000
vec4 Surface(Point point) { return Tinted(MainTexture(point.at), point.color * _Color); }
