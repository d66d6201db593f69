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

// Each particle gets a random value from this range.
struct Range {
  float min = 0, max = 0;
  Range() = default;
  Range(float both) : min(both), max(both) {}
  Range(float min, float max) : min(min), max(max) {}
};

// Emits small pictures upwards from an object, such as sparks, confetti and splashes. Lengths are in the object's
// space, or in units on a panel.
class ParticleSystem final : public Component {
 public:
  double duration = 5;  // of one round of emission, in game seconds
  bool loops = true, playOnStart = true;
  float rate = 10;                                    // particles per second
  int burst = 0;                                      // emitted at once when a round begins
  int most = 1000;                                    // alive at a time
  Range lifetime{1}, speed{1}, size{1}, angle, spin;  // angle in degrees, spin in degrees per second
  float spread = 25;                                  // degrees from straight up
  float radius = 0;                                   // particles start within this distance
  Vector3 pull{0, 0, 0};                              // acceleration by gravity and wind
  Color startColor;
  Color endColor = colors::White.WithAlpha(0);  // the start colour is multiplied by this towards the end of life
  float endSize = 1;                            // the same for the size
  Ref<Material> material;                       // provides the picture; null: round dots

  void Play();  // starts a new round, unless already playing
  void Stop();  // existing particles live on
  void Clear();
  bool emits = true;
  bool IsPlaying() const { return playing; }
  bool IsAlive() const { return playing || !particles.empty(); }
  void Simulate(double seconds);  // skips ahead

  struct Particle {
    Vector3 place, velocity;
    float age = 0, life = 1, size = 1, angle = 0, spin = 0;
    Color color;
    float Share() const { return age / life; }
  };
  const std::vector<Particle>& Particles() const { return particles; }
  Color ColorOf(const Particle& particle) const;
  float SizeOf(const Particle& particle) const;

  // If `groundHeight` is set, particles end when they hit the ground and are reported after the simulation step.
  struct Collision {
    Vector3 point, normal;  // in the world
  };
  std::function<float(const Vector3&)> groundHeight;  // height of the ground at a world position
  Event<void(const std::vector<Collision>&)> onCollision;

  bool staysInWorld = false;  // emitted particles don't follow the object
  bool onPanel = false;       // drawn by a widget instead of the cameras

  void Draw(UiCanvas& canvas) const;  // on a panel, around the widget's place
  // Returns a mesh in world space with all particles facing a camera that has these axes.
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
  double time = 0;     // since the round began
  double pending = 0;  // particles that are due, with fractions
  Ref<Mesh> mesh;
};
