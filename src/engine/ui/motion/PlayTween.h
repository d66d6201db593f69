#pragma once
#include <functional>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// Plays all tweens of one group on an object. If there are none, `onFinished` is raised at once.
class PlayTween final : public Component {
 public:
  enum class Direction { Reverse = -1, Toggle = 0, Forward = 1 };

  Weak<GameObject> target;  // null: its own object
  int group = 0;
  bool includeChildren = true;
  bool resetOnPlay = false;  // restarts tweens that are running or finished
  Direction direction = Direction::Forward;

  Event<void()> onFinished;                                      // after the last tween
  void OnceFinished(Object* owner, std::function<void()> call);  // called only once

  void Play(bool forward = true);

 private:
  void Finish();

  struct Once {
    Weak<Object> owner;
    std::function<void()> call;
  };
  std::vector<Once> once;
  int running = 0, plays = 0;
};
