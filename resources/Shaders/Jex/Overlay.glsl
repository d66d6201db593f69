#pragma blend alpha
#pragma soft
#pragma queue 1001
#pragma depth none
#pragma scenery ignore
#pragma value _TintColor 1 1 1 1
// A picture that lies on the painted view, behind everything that stands in the world.
uniform vec4 _TintColor;
vec4 Surface(Point point) { return Tinted(MainTexture(point.at), _Color * _TintColor); }
