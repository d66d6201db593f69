/*
 * Manages a texture with a framebuffer around it, both made on the card only when first needed.
 * Drawing goes through `UseFramebuffer`, which marks the picture as new; showing goes through
 * `Use`, which marks it as settled. `Resize` just frees the texture, and whichever of the two
 * comes next builds it again.
 */
#include "engine/draw/RenderTarget.h"

#include <epoxy/gl.h>

#include "engine/draw/Graphics.h"
#include "engine/draw/LoadedObjects.h"

RenderTarget::RenderTarget(int width, int height) : Texture(width, height) {
  Resize(width, height);
  NoteLoaded(this);
}

void RenderTarget::Resize(int newWidth, int newHeight) {
  if (newWidth < 1 || newHeight < 1 || newWidth > Picture::MaxSide || newHeight > Picture::MaxSide) {
    throw std::invalid_argument("a render target of an impossible size");
  }
  width = newWidth;
  height = newHeight;
  onCard.Free();
  memory.Set(0);
}

void RenderTarget::Make() {
  onCard.Make();
  glActiveTexture(GL_TEXTURE0 + Graphics::SpareUnit);
  glBindTexture(GL_TEXTURE_2D, *onCard);
  // Reserves storage without filling it, so its contents are undefined until the clear at the end.
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  memory.Set(std::size_t(width) * std::size_t(height) * 4);
  // There is just one level, so the texture is complete without mipmaps.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, 0);
  for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
    glTexParameteri(GL_TEXTURE_2D, side, GL_CLAMP_TO_EDGE);
  for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) {
    glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
  }
  glBindFramebuffer(GL_FRAMEBUFFER, framebuffer.Make());
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, *onCard, 0);
  if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE) {
    throw std::runtime_error("the graphics card can't draw into a picture of this size");
  }
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT);
}

unsigned RenderTarget::Use() {
  if (!onCard.IsLive()) {
    Make();
    // `Make` leaves its own framebuffer bound, which would otherwise receive whatever is drawn
    // next.
    Graphics::Now().BindTarget();
  }
  isNew = false;
  return *onCard;
}
unsigned RenderTarget::UseFramebuffer() {
  if (!onCard.IsLive()) Make();
  isNew = true;
  return *framebuffer;
}

Picture RenderTarget::Read() {
  Picture picture(width, height);
  // Reading changes no pixels, but `UseFramebuffer` marks the picture as new, so the old mark is
  // put back.
  const bool wasNew = isNew;
  glBindFramebuffer(GL_READ_FRAMEBUFFER, UseFramebuffer());
  isNew = wasNew;
  glPixelStorei(GL_PACK_ALIGNMENT, 4);
  glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, picture.Data());
  Graphics::Now().BindTarget();
  // OpenGL returns the rows from the bottom up.
  const auto row = [&](int y) { return picture.Data() + std::size_t(y) * std::size_t(width); };
  // Swaps the rows in place from both ends. With 5 rows, 0 swaps with 4 and 1 with 3, while the
  // middle one stays.
  for (int y = 0; y < height / 2; ++y) std::swap_ranges(row(y), row(y + 1), row(height - 1 - y));
  return picture;
}
