/*
 * Renders the depths of the shadow casters from the sun's direction into a square texture. `Draw`
 * returns early if casters and sun are unchanged; otherwise `Frame` computes the projection and
 * the covered part, `Make` creates the texture if needed, and the casters are drawn. `Frame` has
 * to run before the clearing, which depends on the covered part.
 */
#include "engine/draw/ShadowMap.h"

#include <epoxy/gl.h>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/draw/Graphics.h"
#include "engine/draw/Limits.h"
#include "engine/draw/MeshShader.h"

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
  // Lookups return the result of a depth comparison instead of the depth, and linear filtering
  // blends neighbouring results.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
  glBindFramebuffer(GL_FRAMEBUFFER, framebuffer.Make());
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, *texture, 0);
  // There is no colour attachment, so nothing may be read from or written to one.
  glDrawBuffer(GL_NONE);
  glReadBuffer(GL_NONE);
}

// Fits the map closely around the casters, so that a small map gives sharp shadows. The texel size changes in steps and
// the origin by whole texels, so that shadow edges don't flicker while a caster moves.
void ShadowMap::Frame(const WorldView& view) {
  constexpr float finestTexel = 0.02f, growth = 1.5f;
  const glm::mat3 toSun = glm::mat3_cast(glm::inverse(view.sun));
  // With absolute values, the rotation turns half the size of a box into half the size of the box
  // around it. Turned by 45 degrees in a plane, a unit square's 0.5 becomes about 0.71.
  const glm::mat3 reach(glm::abs(toSun[0]), glm::abs(toSun[1]), glm::abs(toSun[2]));
  Vector3 least(INFINITY), most(-INFINITY);
  for (const ShadowCaster& caster : view.casters) {
    const Vector3 center = toSun * caster.bounds.Center(), half = reach * caster.bounds.Size() / 2.0f;
    least = glm::min(least, center - half);
    most = glm::max(most, center + half);
  }
  // Counts in finest texels, separately for x and y, with 4 texels kept as a margin. Casters 40.8
  // wide need 40.8 / 1020 / 0.02 = 2, which rounds up to two growth steps: a texel of 0.02 * 1.5 *
  // 1.5 = 0.045.
  const Vector2 needed = glm::max(Vector2(most - least) / float(Side - 4) / finestTexel, 1.0f);
  const Vector2 texel = finestTexel * glm::pow(Vector2(growth), glm::ceil(glm::log(needed) / std::log(growth)));
  const Vector2 from = (glm::floor(Vector2(least) / texel) - 1.0f) * texel, to = from + texel * float(Side);
  // `glm::ortho` looks along negative z. The flip lets the range from `least.z` to `most.z` be
  // passed directly as near and far.
  const Matrix4 backwards = glm::scale(Matrix4(1), Vector3(1, 1, -1));
  toShadow = glm::ortho(from.x, to.x, from.y, to.y, least.z - 1, most.z + 1) * backwards * Matrix4(toSun);
  constexpr float softEdge = 0.5f;  // feet
  covered = {(Vector2(least) - softEdge - from) / (to - from), (Vector2(most) + softEdge - from) / (to - from)};
}

void ShadowMap::Draw(const WorldView& view) {
  if (texture.IsLive() && drawn == view.casters && drawnSun == view.sun) return;
  drawn = view.casters;
  drawnSun = view.sun;
  Frame(view);
  if (!texture.IsLive()) {
    Make();
    // The depths of a new texture are undefined, so all of it counts as used and gets cleared.
    used = {{0, 0}, {Side, Side}};
  }
  glBindFramebuffer(GL_FRAMEBUFFER, *framebuffer);
  glViewport(0, 0, Side, Side);
  // Clearing obeys the depth mask, so writing has to be on before it.
  glDepthMask(GL_TRUE);
  // Only the texels of the old and the new casters need clearing, which are mostly few.
  const Rect filled{glm::floor(Vector2(covered) * float(Side)), glm::ceil(Vector2(covered.z, covered.w) * float(Side))};
  // The soft edge can make `filled` reach past the map, hence the cut to its bounds.
  Limits::Cut(used.Joined(filled).Common({{0, 0}, {Side, Side}}));
  used = filled;
  glClear(GL_DEPTH_BUFFER_BIT);
  glDisable(GL_SCISSOR_TEST);

  glEnable(GL_DEPTH_TEST);
  glDepthFunc(GL_LEQUAL);
  glEnable(GL_POLYGON_OFFSET_FILL);
  // Pushes the stored depths away from the sun, more on steep surfaces, so that lit surfaces don't
  // shadow themselves.
  glPolygonOffset(3, 4);
  glDisable(GL_CULL_FACE);
  Shader& shader = ShadowShader();
  shader.Use();
  shader.Set("worldToScreen", toShadow);
  for (const ShadowCaster& caster : view.casters) {
    shader.Set("toWorld", caster.toWorld);
    for (std::size_t i = 0; i < caster.mesh->Data().parts.size(); ++i) caster.mesh->Draw(i);
  }
  glDisable(GL_POLYGON_OFFSET_FILL);
}
