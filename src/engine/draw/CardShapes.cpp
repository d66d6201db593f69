/*
 * Uploads the shapes of a canvas into one vertex buffer and draws them batch by batch as instanced
 * quads. Draw makes the buffer if the context has none, sends the shapes if they have changed, and
 * then walks the batches, counting up the index of each one's first shape. Forget and a lost
 * context both lead to a new upload.
 */
#include "engine/draw/CardShapes.h"

#include <cstddef>
#include <epoxy/gl.h>

#include "engine/draw/GlyphAtlas.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Limits.h"
#include "engine/draw/UiShader.h"

// Sorts the shapes by batch, since each batch is drawn from one contiguous part of the buffer.
void CardShapes::Send(const UiShapes& shapes) {
  ++Graphics::Now().counts.rebuilt;
  sent = true;
  std::vector<std::size_t> places;
  std::size_t next = 0;
  // Holds where the next shape of each batch goes: counts of 3 and 2 start as places 0 and 3. The
  // loop below advances a place whenever it fills it, so shapes keep their order within a batch.
  for (const UiBatch& batch : shapes.batches) places.push_back(std::exchange(next, next + std::size_t(batch.count)));
  std::vector<UiShape> inOrder(shapes.shapes.size());
  for (std::size_t i = 0; i < inOrder.size(); ++i) inOrder[places[shapes.batchOf[i]]++] = shapes.shapes[i];
  glBindBuffer(GL_ARRAY_BUFFER, *buffer);
  glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(inOrder.size() * sizeof(UiShape)), inOrder.data(), GL_STATIC_DRAW);
}

// Shapes are instances of four corners. The attributes advance once per shape, starting with the batch's first.
void CardShapes::PointTo(int first) {
  // The vertex array remembers the pointers, so they are set again only when another first shape
  // is wanted. A new upload keeps the buffer's name and needs no new pointers.
  pointedTo = first;
  struct Field {
    int count;
    GLenum type;
    GLboolean toOne;
    std::size_t offset;
  };
  // The index in this list is the attribute's location, so the order must match the shader's
  // inputs. GL_TRUE maps bytes from 0 to 255 onto 0 to 1, for the colours; the other integers
  // arrive as floats of the same value.
  static constexpr Field fields[] = {
      {4, GL_FLOAT, GL_FALSE, offsetof(UiShape, right)},
      {4, GL_FLOAT, GL_FALSE, offsetof(UiShape, center)},
      {4, GL_FLOAT, GL_FALSE, offsetof(UiShape, source)},
      {4, GL_FLOAT, GL_FALSE, offsetof(UiShape, mask)},
      {3, GL_FLOAT, GL_FALSE, offsetof(UiShape, line)},
      {2, GL_FLOAT, GL_FALSE, offsetof(UiShape, arcStart)},
      {4, GL_UNSIGNED_SHORT, GL_FALSE, offsetof(UiShape, corners)},
      {4, GL_UNSIGNED_SHORT, GL_FALSE, offsetof(UiShape, maskCorners)},
      {4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(UiShape, from)},
      {4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(UiShape, to)},
      {4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(UiShape, lineColor)},
      {4, GL_UNSIGNED_BYTE, GL_FALSE, offsetof(UiShape, kind)},
  };
  for (GLuint i = 0; i < std::size(fields); ++i) {
    // The draw call always starts at instance 0, so the offset chooses the batch: first = 3 begins
    // three whole shapes into the buffer.
    const std::size_t offset = std::size_t(first) * sizeof(UiShape) + fields[i].offset;
    glEnableVertexAttribArray(i);
    glVertexAttribDivisor(i, 1);
    glVertexAttribPointer(i, fields[i].count, fields[i].type, fields[i].toOne, sizeof(UiShape),
                          reinterpret_cast<const void*>(offset));
  }
}

// Bound for batches without a picture, since the shader may still read one.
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

Rect CanvasView::PixelsOf(const Rect& area) const {
  if (area.IsEmpty()) return {};
  const Vector2 first = ToTarget(area.min);
  Rect pixels{first, first};
  // A turned area can reach furthest with any of its corners, so all four count. Rounding outwards
  // then includes pixels that are only partly covered.
  for (const Vector2& corner : {area.max, Vector2(area.min.x, area.max.y), Vector2(area.max.x, area.min.y)}) {
    pixels = pixels.Joined({ToTarget(corner), ToTarget(corner)});
  }
  return {glm::floor(pixels.min), glm::ceil(pixels.max)};
}

void CardShapes::Draw(const UiShapes& shapes, const Drawing& how, const Rect& visible) {
  const unsigned glyphs = GlyphAtlas::Shared().Use();
  // Both names come from the same context, so checking one is enough. The new buffer is empty and
  // the new array has no pointers; -1 differs from every first shape, so PointTo will run.
  if (!array.IsLive()) {
    array.Make();
    buffer.Make();
    sent = false;
    pointedTo = -1;
  }
  glBindVertexArray(*array);
  if (!sent) Send(shapes);
  // Binding the vertex array doesn't bring back this binding, yet PointTo needs it:
  // glVertexAttribPointer takes the buffer bound at that moment.
  glBindBuffer(GL_ARRAY_BUFFER, *buffer);
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);
  Limits::Cut(visible);
  int first = 0;
  for (const UiBatch& batch : shapes.batches) {
    // A batch can cover several separate areas; it is drawn whole as soon as one of them overlaps
    // the visible part.
    const bool isSeen =
        std::ranges::any_of(batch.areas, [&](const Rect& area) { return how.view.PixelsOf(area).Overlaps(visible); });
    if (isSeen) Draw(batch, first, how, glyphs);
    // Counts skipped batches too, since their shapes still take up room in the buffer.
    first += batch.count;
  }
  Limits::Use();
}

void CardShapes::Draw(const UiBatch& batch, int first, const Drawing& how, unsigned glyphs) {
  if (batch.hasPicture && !batch.picture) return;  // the picture has been released since
  // Scaled or turned shapes need soft edges, which the shaders of these kinds lack.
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
  glBindTexture(GL_TEXTURE_2D_ARRAY, glyphs);
  shader.SetMaterial(batch.material, 2);
  shader.Set("viewAxes", how.view.axes);
  shader.Set("viewPlace", Vector4(how.view.place, how.target));
  shader.Set("alpha", how.alpha);
  if (how.clip == UiClip::Soft) {
    shader.Set("clipArea", how.clipArea);
    shader.Set("clipSoft", how.clipSoft);
  }
  if (first != pointedTo) PointTo(first);
  // The source factor GL_ONE expects colours already multiplied by alpha. Add keeps what lies
  // below at full strength; otherwise a shape with alpha 0.25 leaves 0.75 of it.
  glBlendFunc(GL_ONE, shader.Source().blend == ShaderSource::Blend::Add ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
  // Four vertices make a strip of two triangles, repeated for each shape.
  glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, batch.count);
  ++Graphics::Now().counts.drawCalls;
}
