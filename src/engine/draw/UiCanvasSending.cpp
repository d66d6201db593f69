/*
 * Uploads a canvas's kept shapes to a vertex buffer and draws them batch by batch into the current
 * target. Draw sends the shapes only when the buffer does not hold them yet, and sets the
 * attributes anew only when a batch begins at another shape than the last one pointed to. The
 * panel's place, alpha and clip go in as uniforms, so changing them leaves the buffer as it is.
 */
#include <cstddef>
#include <epoxy/gl.h>

#include "engine/draw/GlyphAtlas.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/UiCanvas.h"
#include "engine/draw/UiShader.h"

// Copies the shapes byte for byte, so the memory layout of Shape is the vertex format that PointTo
// describes.
void UiCanvas::Send() {
  ++Graphics::Now().counts.rebuilt;
  sent = true;
  glBindBuffer(GL_ARRAY_BUFFER, *buffer);
  glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(shapes.size() * sizeof(Shape)), shapes.data(), GL_STATIC_DRAW);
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
  // A row's index is its attribute location in the vertex shader, so both must change together.
  // Four floats from right also take in up, which must therefore directly follow it.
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
    // The instanced draw call has no first instance, so the batch's start goes into the offset:
    // first = 10 skips ten whole shapes.
    const std::size_t offset = std::size_t(first) * sizeof(Shape) + fields[i].offset;
    glEnableVertexAttribArray(i);
    glVertexAttribDivisor(i, 1);
    glVertexAttribPointer(i, fields[i].count, fields[i].type, fields[i].toOne, sizeof(Shape),
                          reinterpret_cast<const void*>(offset));
  }
}

// In place of a picture that was released since.
static Texture& Nothing() {
  static const Ref<Texture> clear = New<Texture>(Picture(1, 1), Texture::Access::Readable);
  return *clear;
}

void UiCanvas::Draw(const Matrix4& toRoot, float panelAlpha, const std::optional<Clip>& clip) {
  if (shapes.empty() || panelAlpha <= 0) return;
  Graphics& graphics = Graphics::Now();
  graphics.BeginDrawing();
  const unsigned glyphs = GlyphAtlas::Shared().Use();
  // A new buffer is empty and a new array has no attributes, so both must be filled again.
  if (!array.IsLive()) {
    array.Make();
    buffer.Make();
    sent = false;
    pointedTo = -1;
  }
  glBindVertexArray(*array);
  if (!sent) Send();
  // Send is often skipped, and the vertex array does not record this binding, which PointTo needs.
  glBindBuffer(GL_ARRAY_BUFFER, *buffer);
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);

  const Vector2 target(graphics.Target().Width(), graphics.Target().Height());
  // Shapes are already in pixels, so only the translation is scaled: in a target 800 wide, 10
  // units at 2 pixels each give x = 400 + 20.
  const Vector4 axes{Vector2(toRoot[0]), Vector2(toRoot[1])};
  Vector2 place = target * 0.5f + Vector2(toRoot[3]) * pixelsPerUnit;
  if (axes == Vector4(1, 0, 0, 1)) place = glm::ceil(place - 0.5f);  // what lies on whole pixels stays on them
  const float everywhere = 1e6f;
  Vector4 clipArea(-everywhere, -everywhere, everywhere, everywhere), clipSoft(0);
  if (clip) {
    clipArea = {glm::floor(clip->area.min * pixelsPerUnit + 0.5f), glm::floor(clip->area.max * pixelsPerUnit + 0.5f)};
    clipSoft = Vector4(clip->softLowerLeft, clip->softUpperRight) * pixelsPerUnit;
  }

  for (const Batch& batch : batches) {
    std::array<unsigned, UiPictureCount> names{};
    for (std::size_t i = 0; i < batch.pictures.size(); ++i) {
      Texture* picture = batch.pictures[i];
      names[i] = picture ? picture->Use() : Nothing().Use();
    }
    Shader& shader = UiShader(batch.material ? std::string_view(batch.material->Shader()) : std::string_view());
    if (shader.Use()) {
      for (int i = 0; i < UiPictureCount; ++i) shader.Set(("pictures[" + std::to_string(i) + "]").c_str(), i);
      shader.Set("glyphs", UiPictureCount);
    }
    for (std::size_t i = 0; i < batch.pictures.size(); ++i) {
      glActiveTexture(GLenum(GL_TEXTURE0 + i));
      glBindTexture(GL_TEXTURE_2D, names[i]);
    }
    // Pictures take the units from 0, glyphs the one after them, and the material's textures start
    // behind that.
    glActiveTexture(GL_TEXTURE0 + UiPictureCount);
    glBindTexture(GL_TEXTURE_2D_ARRAY, glyphs);
    shader.SetMaterial(batch.material, UiPictureCount + 1);
    shader.Set("viewAxes", axes);
    shader.Set("viewPlace", Vector4(place, target));
    shader.Set("alpha", panelAlpha);
    shader.Set("clipArea", clipArea);
    // The shader divides by these distances, so a hard edge gets a tiny one instead of 0.
    shader.Set("clipSoft", glm::max(clipSoft, Vector4(0.001f)));
    if (batch.first != pointedTo) PointTo(batch.first);
    // Colours arrive already multiplied by their alpha, hence GL_ONE for the source.
    shader.Source().blend == ShaderSource::Blend::Add ? glBlendFunc(GL_ONE, GL_ONE)
                                                      : glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, batch.count);
    ++graphics.counts.drawCalls;
  }
}
