#pragma once
#include <functional>
#include <random>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/draw/Material.h"
#include "engine/draw/Mesh.h"
#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "engine/object/Transform.h"

class UiCanvas;

// A value that each particle draws anew.
struct Range {
  float min = 0, max = 0;
  Range() = default;
  Range(float both) : min(both), max(both) {}
  Range(float min, float max) : min(min), max(max) {}
};

// Small pictures that fly off from an object: sparks, confetti, splashes. Lengths are those of its object's space,
// units on panels. They fly up from it, within `spread`.
class ParticleSystem final : public Component {
 public:
  double duration = 5;  // of one round of emitting, in seconds of the game
  bool loops = true, playOnStart = true;
  float rate = 10;                                    // a second
  int burst = 0;                                      // at once, as each round begins
  int most = 1000;                                    // alive at a time
  Range lifetime{1}, speed{1}, size{1}, angle, spin;  // degrees, and degrees a second
  float spread = 25;                                  // degrees around the way up
  float radius = 0;                                   // they begin this far around
  Vector3 pull{0, 0, 0};                              // gravity and wind
  Color startColor;
  Color endColor = colors::White.WithAlpha(0);  // that the start colour is multiplied by as they end
  float endSize = 1;                            // the same for their size
  Ref<Material> material;                       // its main texture; absent: round dots

  void Play();   // goes on where it was stopped
  void Stop();   // those in the air live on
  void Clear();  // takes them away
  bool emits = true;
  bool IsPlaying() const { return playing; }
  bool IsAlive() const { return playing || !particles.empty(); }
  void Simulate(double seconds);  // ahead, at once

  struct Particle {
    Vector3 place, velocity;
    float age = 0, life = 1, size = 1, angle = 0, spin = 0;
    Color color;
    float Share() const { return age / life; }
  };
  const std::vector<Particle>& Particles() const { return particles; }
  Color ColorOf(const Particle& particle) const;
  float SizeOf(const Particle& particle) const;

  // With a ground, particles that fall onto it end there, and are reported after the step in which they did.
  struct Collision {
    Vector3 point, normal;  // in the world
  };
  std::function<float(const Vector3&)> groundHeight;  // below a place of the world
  Event<void(const std::vector<Collision>&)> onCollision;

  bool staysInWorld = false;  // what was emitted doesn't follow the object
  bool onPanel = false;       // a widget draws it, and no camera

  void Draw(UiCanvas& canvas) const;  // on a panel, around the widget's place
  // In the world: a mesh there of pictures that face a camera with these sides.
  Mesh& Facing(const Vector3& right, const Vector3& up);
  Material* WorldMaterial();

  void Enabled() override;
  void Started() override;
  void Update() override;
  void Disabled() override;

 private:
  void Emit();
  void Collide();
  float Pick(const Range& range);

  std::vector<Particle> particles;
  std::minstd_rand random;
  bool playing = false;
  double time = 0;     // of this round
  double pending = 0;  // parts of particles not yet emitted
  Ref<Mesh> mesh;
};
