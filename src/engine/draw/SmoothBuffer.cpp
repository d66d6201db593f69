/*
 * Provides a multisampled framebuffer to draw into and copies the smoothed result to a
 * `RenderTarget`. `Begin` binds it, rebuilding it only if it is too small or the wanted sample
 * count has changed, and `CopyInto` follows once drawing is done.
 */
#include "engine/draw/SmoothBuffer.h"

#include <epoxy/gl.h>

// Small targets use a part of the buffer, so that alternating with the screen doesn't rebuild it.
void SmoothBuffer::Begin(int leastWidth, int leastHeight) {
  if (framebuffer.IsLive() && leastWidth <= width && leastHeight <= height && samples == *mostSamples) {
    glBindFramebuffer(GL_FRAMEBUFFER, *framebuffer);
    return;
  }
  // Each side only grows: 800 x 600 followed by 600 x 900 gives 800 x 900.
  width = framebuffer.IsLive() ? std::max(width, leastWidth) : leastWidth;
  height = framebuffer.IsLive() ? std::max(height, leastHeight) : leastHeight;
  samples = *mostSamples;
  GLint possible = 0;
  glGetIntegerv(GL_MAX_SAMPLES, &possible);
  // `samples` keeps the wanted count, not this one, so a card with a lower limit doesn't cause a
  // rebuild each time.
  const GLint used = std::min(possible, samples);
  glBindFramebuffer(GL_FRAMEBUFFER, framebuffer.Make());
  glBindRenderbuffer(GL_RENDERBUFFER, color.Make());
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, used, GL_RGBA8, width, height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, *color);
  glBindRenderbuffer(GL_RENDERBUFFER, depth.Make());
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, used, GL_DEPTH_COMPONENT24, width, height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, *depth);
}

void SmoothBuffer::CopyInto(RenderTarget& target, const Rect& pixels) const {
  // Comes before the two bindings, because it may make the target and bind its framebuffer for
  // both.
  const GLuint to = target.UseFramebuffer();
  glBindFramebuffer(GL_READ_FRAMEBUFFER, *framebuffer);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
  const int left = int(pixels.min.x), bottom = int(pixels.min.y), right = int(pixels.max.x), top = int(pixels.max.y);
  glBlitFramebuffer(left, bottom, right, top, left, bottom, right, top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}
