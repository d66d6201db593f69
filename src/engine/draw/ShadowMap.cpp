#include "engine/draw/ShadowMap.h"

#include <epoxy/gl.h>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/draw/Graphics.h"

void ShadowMap::Make() {
  glActiveTexture(GL_TEXTURE0 + Graphics::SpareUnit);
  glBindTexture(GL_TEXTURE_2D, texture.Make());
  glTexImage2D(GL_TEXTURE_2D, 0, GL_DEPTH_COMPONENT24, Side, Side, 0, GL_DEPTH_COMPONENT, GL_UNSIGNED_INT, nullptr);
  for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) {
    glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
  }
  for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) {
    glTexParameteri(GL_TEXTURE_2D, side, GL_CLAMP_TO_EDGE);
  }
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
  glBindFramebuffer(GL_FRAMEBUFFER, framebuffer.Make());
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, *texture, 0);
  glDrawBuffer(GL_NONE);
  glReadBuffer(GL_NONE);
}

void ShadowMap::Begin(const Vector3& center, float radius, const Quaternion& sun) {
  if (!texture.IsLive()) Make();
  glBindFramebuffer(GL_FRAMEBUFFER, *framebuffer);
  glViewport(0, 0, Side, Side);
  glDepthMask(GL_TRUE);
  glClear(GL_DEPTH_BUFFER_BIT);

  const Matrix4 toSun = glm::mat4_cast(glm::inverse(sun));
  // By whole texels only, so that the shadows' edges stand still while the camera moves.
  const float texel = 2 * radius / float(Side);
  Vector3 middle = toSun * Vector4(center, 1);
  middle.x = std::floor(middle.x / texel) * texel;
  middle.y = std::floor(middle.y / texel) * texel;
  const Matrix4 backwards = glm::scale(Matrix4(1), Vector3(1, 1, -1));
  toShadow = glm::ortho(-radius, radius, -radius, radius, -4 * radius, radius) * backwards *
             glm::translate(Matrix4(1), -middle) * toSun;
}
