vec4 Surface(Point point) {
  vec4 color = Tinted(MainTexture(point.at), point.color * _Color);
  return vec4(color.rgb * Light(point.position, point.normal), color.a);
}
