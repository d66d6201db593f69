#pragma once
#include <string>
#include <vector>

#include "engine/draw/Curve.h"
#include "engine/object/Component.h"

class GameObject;

// An animation of an object and its children: values over time, and messages at certain times.
class TemplateClip final : public Object {
 public:
  std::string name;
  double length = 1;  // seconds of the game
  enum class Repeat { Once, Loop, BackAndForth } repeat = Repeat::Once;

  enum class Value { X, Y, Z, TurnX, TurnY, TurnZ, ScaleX, ScaleY, Scale, Alpha, Active };
  struct Track {
    std::string path;  // from the animated object; empty: itself
    Value value;
    Curve curve;
  };
  std::vector<Track> tracks;
  struct Call {  // a message to the components of the animated object
    double at = 0;
    std::string message;
  };
  std::vector<Call> calls;
};

// Plays clips on its object. Values without a track don't change.
class Animation final : public Component {
 public:
  std::vector<Ref<TemplateClip>> clips;
  Ref<TemplateClip> clip;  // played by `Play()`; null: the first clip
  bool playOnStart = false;

  TemplateClip* FindClip(std::string_view name) const;
  void Play();
  bool Play(std::string_view name);  // false when there is none of that name
  void Stop();                       // leaves the object as it is
  bool IsPlaying() const { return playing; }
  double Time() const { return time; }
  void Show(const TemplateClip& shown, double at) const;  // applies the clip's values at one time

  void Started() override;
  void Update() override;
  void Disabled() override;

 private:
  Ref<TemplateClip> playing;
  double time = 0;
};
