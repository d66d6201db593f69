/*
 * Simulates particles and hands them out as pictures for a panel or as a mesh for cameras. Update
 * passes the frame's time to Simulate, which moves, collides, removes and emits in small steps.
 * Play starts a round with a burst, and after that `pending` gathers the fractions of particles
 * that are due. Places are in world space if staysInWorld is set and otherwise in the object's
 * space, so Emit, Collide and Facing must agree on that flag.
 */
#include "engine/draw/ParticleSystem.h"

#include <glm/trigonometric.hpp>

#include "engine/draw/Texture.h"
#include "engine/draw/UiCanvas.h"
#include "engine/draw/WorldPass.h"
#include "engine/object/Clock.h"
#include "engine/object/GameObject.h"

void ParticleSystem::Started() {
  if (playOnStart) Play();
}
void ParticleSystem::Enabled() { WorldParts::Now().particles.push_back(this); }
// `playing` and `time` keep their values; the particles are lost.
void ParticleSystem::Disabled() {
  std::erase(WorldParts::Now().particles, this);
  Clear();
}

void ParticleSystem::Play() {
  if (playing) return;
  playing = true;
  time = pending = 0;
  for (int i = 0; emits && i < burst; ++i) Emit();
}
void ParticleSystem::Stop() { playing = false; }
void ParticleSystem::Clear() { particles.clear(); }

void ParticleSystem::Update() { Simulate(Clock::DeltaTime()); }

void ParticleSystem::Simulate(double seconds) {
  // Uses small steps, so that a jump ahead gives the same result as single frames.
  for (double step; seconds > 0; seconds -= step) {
    step = std::min(seconds, 1 / 30.0);
    for (Particle& particle : particles) {
      particle.age += float(step);
      particle.velocity += pull * float(step);
      particle.place += particle.velocity * float(step);
      particle.angle += particle.spin * float(step);
    }
    if (groundHeight) Collide();
    // Has to follow Collide, which ends a particle by setting its age to its life.
    std::erase_if(particles, [](const Particle& particle) { return particle.age >= particle.life; });
    if (!playing) continue;
    time += step;
    if (emits) pending += rate * step;
    // At a rate of 10, a step of 1/30 adds a third, so about every third step emits one. Those
    // that Emit refuses at the limit are not made up for later.
    for (; pending >= 1; --pending) Emit();
    if (time < duration) continue;
    // Play returns at once while this is set, so it is cleared before the next round.
    playing = false;
    if (loops) Play();
  }
}

void ParticleSystem::Collide() {
  constexpr float reach = 1;  // the slope is measured this far to each side
  const auto riseAlong = [&](const Vector3& at, const Vector3& way) {
    return groundHeight(at + way * reach) - groundHeight(at - way * reach);
  };
  const Matrix4 toWorld = staysInWorld ? Matrix4(1) : gameObject->transform.ToWorld();
  std::vector<Collision> collisions;
  for (Particle& particle : particles) {
    const Vector3 at = toWorld * Vector4(particle.place, 1);
    // The 0 leaves the object's position out of the velocity. Rising particles are not tested, so
    // they can come up from below the ground.
    const bool isFalling = (toWorld * Vector4(particle.velocity, 0)).y < 0;
    if (!isFalling || at.y > groundHeight(at)) continue;
    // Ground that rises by 1 per unit along x gives (-2, 2, 0), which leans down the slope.
    const Vector3 normal(-riseAlong(at, {1, 0, 0}), 2 * reach, -riseAlong(at, {0, 0, 1}));
    collisions.push_back({{at.x, groundHeight(at), at.z}, glm::normalize(normal)});
    particle.age = particle.life;
  }
  if (!collisions.empty()) onCollision.Raise(collisions);
}

float ParticleSystem::Pick(const Range& range) {
  return std::uniform_real_distribution<float>(0, 1)(random) * (range.max - range.min) + range.min;
}

void ParticleSystem::Emit() {
  if (int(particles.size()) >= most) return;
  const float around = Pick({0, 360});
  // On a panel the direction is either right or left, which keeps particles in its plane.
  const float turn = glm::radians(!onPanel ? around : around < 180 ? 0 : 180), tilt = glm::radians(Pick({0, spread}));
  const Vector3 sideways(std::cos(turn), 0, std::sin(turn));
  Particle particle;
  particle.place = sideways * Pick({0, radius});
  particle.velocity = (sideways * std::sin(tilt) + Vector3(0, std::cos(tilt), 0)) * Pick(speed);
  // Share divides by the life, so it must not be 0.
  particle.life = std::max(Pick(lifetime), 0.01f);
  particle.size = Pick(size);
  particle.angle = Pick(angle);
  particle.spin = Pick(spin);
  particle.color = startColor;
  // Converted once, at birth; later moves of the object don't reach them.
  if (staysInWorld) {
    particle.place = gameObject->transform.TransformPoint(particle.place);
    particle.velocity = gameObject->transform.TransformDirection(particle.velocity);
  }
  particles.push_back(particle);
}

Color ParticleSystem::ColorOf(const Particle& particle) const {
  return Mix(particle.color, particle.color * endColor, particle.Share());
}
// With an endSize of 3, a particle has twice its size at half its life.
float ParticleSystem::SizeOf(const Particle& particle) const {
  return particle.size * (1 + (endSize - 1) * particle.Share());
}

void ParticleSystem::Draw(UiCanvas& canvas) const {
  const Ref<Texture> picture(material ? material->TextureOf("_MainTex") : nullptr);
  for (const Particle& particle : particles) {
    canvas.AddParticle(Vector2(particle.place), SizeOf(particle), particle.angle, ColorOf(particle), picture, material);
  }
}

Mesh& ParticleSystem::Facing(const Vector3& right, const Vector3& up) {
  if (!mesh) mesh = New<Mesh>();
  // Each call fills the same mesh anew, so it must be drawn before another camera asks for its
  // own.
  MeshData& data = mesh->Change();
  data = {};
  data.parts.emplace_back();
  const Matrix4 toWorld = staysInWorld ? Matrix4(1) : gameObject->transform.ToWorld();
  for (const Particle& particle : particles) {
    const Vector3 center = toWorld * Vector4(particle.place, 1);
    const float turn = glm::radians(particle.angle), half = SizeOf(particle) / 2;
    const Vector3 side = (right * std::cos(turn) + up * std::sin(turn)) * half;
    const Vector3 top = (up * std::cos(turn) - right * std::sin(turn)) * half;
    const auto first = std::uint32_t(data.positions.size());
    // Clockwise from the lower left as the camera sees them, so that the front is towards it.
    for (const auto& [x, y] : {std::pair(-1.0f, -1.0f), {-1.0f, 1.0f}, {1.0f, 1.0f}, {1.0f, -1.0f}}) {
      data.positions.push_back(center + side * x + top * y);
      data.coordinates.push_back(Vector2(x, y) * 0.5f + 0.5f);
      data.colors.push_back(ColorOf(particle));
    }
    for (const std::uint32_t corner : {0, 1, 2, 2, 3, 0}) data.parts[0].indices.push_back(first + corner);
  }
  return *mesh;
}

// The material made here is kept, so Draw uses it from then on as well.
Material* ParticleSystem::WorldMaterial() {
  if (!material) material = New<Material>("Particles");
  return material;
}
