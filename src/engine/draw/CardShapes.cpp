#include <cstddef>
#include <epoxy/gl.h>

#include "engine/draw/GlyphAtlas.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Limits.h"
#include "engine/draw/RenderTarget.h"
#include "engine/draw/UiCanvas.h"
#include "engine/draw/UiShader.h"

// Batch after batch, for the shapes of one follow each other on the card.
void UiCanvas::Send() {
  ++Graphics::Now().counts.rebuilt;
  sent = true;
  std::vector<std::size_t> places;
  std::size_t next = 0;
  for (const UiBatch& batch : shapes->batches) places.push_back(std::exchange(next, next + std::size_t(batch.count)));
  std::vector<Shape> inOrder(shapes->shapes.size());
  for (std::size_t i = 0; i < inOrder.size(); ++i) inOrder[places[shapes->batchOf[i]]++] = shapes->shapes[i];
  glBindBuffer(GL_ARRAY_BUFFER, *buffer);
  glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(inOrder.size() * sizeof(Shape)), inOrder.data(), GL_STATIC_DRAW);
}

// Every shape is four corners; what differs comes once a shape, beginning with the batch's first.
void UiCanvas::PointTo(int first) {
  pointedTo = first;
  struct Field {
    int count;
    GLenum type;
    GLboolean toOne;
    std::size_t offset;
  };
  static constexpr Field fields[] = {
      {4, GL_FLOAT, GL_FALSE, offsetof(Shape, right)},
      {4, GL_FLOAT, GL_FALSE, offsetof(Shape, center)},
      {4, GL_FLOAT, GL_FALSE, offsetof(Shape, source)},
      {4, GL_FLOAT, GL_FALSE, offsetof(Shape, mask)},
      {3, GL_FLOAT, GL_FALSE, offsetof(Shape, line)},
      {2, GL_FLOAT, GL_FALSE, offsetof(Shape, arcStart)},
      {4, GL_UNSIGNED_SHORT, GL_FALSE, offsetof(Shape, corners)},
      {4, GL_UNSIGNED_SHORT, GL_FALSE, offsetof(Shape, maskCorners)},
      {4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Shape, from)},
      {4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Shape, to)},
      {4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Shape, lineColor)},
      {4, GL_UNSIGNED_BYTE, GL_FALSE, offsetof(Shape, kind)},
  };
  for (GLuint i = 0; i < std::size(fields); ++i) {
    const std::size_t offset = std::size_t(first) * sizeof(Shape) + fields[i].offset;
    glEnableVertexAttribArray(i);
    glVertexAttribDivisor(i, 1);
    glVertexAttribPointer(i, fields[i].count, fields[i].type, fields[i].toOne, sizeof(Shape),
                          reinterpret_cast<const void*>(offset));
  }
}

// In place of a picture, where a shader could show one.
static Texture& PlainWhite() {
  static const Ref<Texture> white = New<Texture>(Picture(1, 1, colors::White), Texture::Access::Readable);
  return *white;
}

static Shader& ShaderFor(const UiBatch& batch, UiKind kind, UiClip clip) {
  return UiShader(kind, clip, batch.material ? std::string_view(batch.material->Shader()) : std::string_view());
}

ShownValues UiBatch::Values() const {
  ShownValues values;
  if (material) values = ShaderFor(*this, kind, UiClip::Hard).ValuesOf(material);
  values.Add(picture);
  return values;
}

static Vector2 TargetSize() {
  const RenderTarget& target = Graphics::Now().Target();
  return {target.Width(), target.Height()};
}

UiCanvas::View UiCanvas::ViewOf(const Matrix4& toRoot) const {
  View view{{Vector2(toRoot[0]), Vector2(toRoot[1])}, TargetSize() * 0.5f + Vector2(toRoot[3]) * pixelsPerUnit};
  if (view.IsSteady()) view.place = glm::ceil(view.place - 0.5f);  // what lies on whole pixels stays on them
  return view;
}
Rect UiCanvas::InPixels(const Clip& clip) const {
  return {glm::floor(clip.area.min * pixelsPerUnit + 0.5f), glm::floor(clip.area.max * pixelsPerUnit + 0.5f)};
}

Rect UiCanvas::PixelsOf(const Rect& whole, const Matrix4& toRoot, const std::optional<Clip>& clip) const {
  const Rect area = clip ? whole.Common(InPixels(*clip)) : whole;
  if (area.IsEmpty()) return {};
  const View view = ViewOf(toRoot);
  const Vector2 first = view.ToTarget(area.min);
  Rect pixels{first, first};
  for (const Vector2& corner : {area.max, Vector2(area.min.x, area.max.y), Vector2(area.max.x, area.min.y)}) {
    pixels = pixels.Joined({view.ToTarget(corner), view.ToTarget(corner)});
  }
  return {glm::floor(pixels.min), glm::ceil(pixels.max)};
}

struct UiCanvas::Drawing {
  View view;
  Vector2 target;
  float alpha;
  UiClip clip;
  Vector4 clipArea, clipSoft;
  unsigned glyphs;
};

void UiCanvas::Draw(const Matrix4& toRoot, float panelAlpha, const std::optional<Clip>& clip) {
  if (IsEmpty() || panelAlpha <= 0) return;
  Graphics& graphics = Graphics::Now();
  graphics.BeginDrawing();
  Drawing how{.view = ViewOf(toRoot), .target = TargetSize(), .alpha = panelAlpha, .clip = UiClip::Hard};
  Rect visible = Limits::Now();
  if (clip) {
    const Rect area = InPixels(*clip);
    how.clipArea = {area.min, area.max};
    how.clipSoft = glm::max(Vector4(clip->softLowerLeft, clip->softUpperRight) * pixelsPerUnit, 0.001f);
    const bool isHard = clip->softLowerLeft == Vector2(0) && clip->softUpperRight == Vector2(0);
    if (!isHard || !how.view.IsUpright()) how.clip = UiClip::Soft;
    if (how.view.IsUpright()) {                                                 // A pixel is seen when its middle is.
      visible = visible.Common({glm::ceil(how.view.ToTarget(area.min) - 0.5f),  //
                                glm::ceil(how.view.ToTarget(area.max) - 0.5f)});
    }
  }
  if (visible.IsEmpty()) return;
  how.glyphs = GlyphAtlas::Shared().Use();
  if (!array.IsLive()) {
    array.Make();
    buffer.Make();
    sent = false;
    pointedTo = -1;
  }
  glBindVertexArray(*array);
  if (!sent) Send();
  glBindBuffer(GL_ARRAY_BUFFER, *buffer);
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);
  Limits::Cut(visible);
  int first = 0;
  for (const UiBatch& batch : shapes->batches) {
    const bool isSeen =
        std::ranges::any_of(batch.areas, [&](const Rect& area) { return PixelsOf(area, toRoot).Overlaps(visible); });
    if (isSeen) Draw(batch, first, how);
    first += batch.count;
  }
  Limits::Use();
}

void UiCanvas::Draw(const UiBatch& batch, int first, const Drawing& how) {
  if (batch.hasPicture && !batch.picture) return;  // it was released since
  // What is moved by parts of a pixel, or turned, has soft edges, which the shaders for sharp ones don't know.
  UiKind kind = batch.kind;
  if (!how.view.IsSteady() && (kind == UiKind::Copy || kind == UiKind::Picture)) kind = UiKind::Other;
  if (!how.view.IsSteady() && kind == UiKind::Fill) kind = UiKind::Box;

  const unsigned picture = batch.picture ? batch.picture->Use() : PlainWhite().Use();
  Shader& shader = ShaderFor(batch, kind, how.clip);
  shader.Use();
  shader.Set("picture", 0);
  shader.Set("glyphs", 1);
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D, picture);
  glActiveTexture(GL_TEXTURE1);
  glBindTexture(GL_TEXTURE_2D_ARRAY, how.glyphs);
  shader.SetMaterial(batch.material, 2);
  shader.Set("viewAxes", how.view.axes);
  shader.Set("viewPlace", Vector4(how.view.place, how.target));
  shader.Set("alpha", how.alpha);
  if (how.clip == UiClip::Soft) {
    shader.Set("clipArea", how.clipArea);
    shader.Set("clipSoft", how.clipSoft);
  }
  if (first != pointedTo) PointTo(first);
  glBlendFunc(GL_ONE, shader.Source().blend == ShaderSource::Blend::Add ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
  glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, batch.count);
  ++Graphics::Now().counts.drawCalls;
}
