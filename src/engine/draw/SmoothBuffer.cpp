#include "engine/draw/SmoothBuffer.h"

#include <epoxy/gl.h>

void SmoothBuffer::Begin(int newWidth, int newHeight) {
  if (framebuffer.IsLive() && newWidth == width && newHeight == height) {
    glBindFramebuffer(GL_FRAMEBUFFER, *framebuffer);
    return;
  }
  width = newWidth;
  height = newHeight;
  GLint samples = 0;
  glGetIntegerv(GL_MAX_SAMPLES, &samples);
  samples = std::min(samples, *mostSamples);
  glBindFramebuffer(GL_FRAMEBUFFER, framebuffer.Make());
  glBindRenderbuffer(GL_RENDERBUFFER, color.Make());
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_RGBA8, width, height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, *color);
  glBindRenderbuffer(GL_RENDERBUFFER, depth.Make());
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_DEPTH_COMPONENT24, width, height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, *depth);
}

void SmoothBuffer::CopyInto(RenderTarget& target) const {
  const GLuint to = target.UseFramebuffer();
  glBindFramebuffer(GL_READ_FRAMEBUFFER, *framebuffer);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
  glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}
