#pragma once
#include <functional>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

enum class Ease { Linear, CubicIn, CubicOut, CubicInOut, BackOut, BounceOut };
float Eased(Ease ease, float part);

// Moves a value from a start to an end. Subclasses apply the value in `Step`.
class Tween : public Component {
 public:
  int group = 0;
  float delay = 0, duration = 1;
  Ease ease = Ease::Linear;
  enum class Style { Once, Loop, PingPong } style = Style::Once;
  bool inRealTime = true;  // else in game time

  Event<void(Tween*)> onFinished;
  void OnceFinished(Object* owner, std::function<void()> call);  // called once

  // Returns the tweens of one group on the object, or also those on all objects below it.
  static std::vector<Tween*> AllOf(const GameObject& object, int group, bool includeChildren);

  void Play(bool forward);
  void PlayForward() { Play(true); }
  void PlayReverse() { Play(false); }
  void ResetToBeginning();                 // in the current direction
  void Sample(float part, bool finished);  // applies the value at this share of the way, 0 to 1
  void Complete();                         // jumps to the end and calls `onFinished`
  float Progress() const { return progress; }
  bool IsForward() const { return forward; }
  void Overrule() { isOverruled = true; }  // stops changing its object until played again, but reports its end

  virtual void Step(float eased, bool finished) = 0;
  virtual void SetStartToCurrent() {}
  virtual void SetEndToCurrent() {}

  // Adds a tween of the same class with the same settings to `object`.
  virtual Ref<Tween> CopyTo(GameObject* object) const = 0;

  void Update() override;

  // Finds the tween or adds it, and starts it from the beginning.
  template <class T>
  static T* BeginOn(GameObject* object, float duration) {
    T* tween = object->Find<T>();
    if (!tween) tween = object->Add<T>();
    tween->Restart(duration);
    return tween;
  }
  // Starts from the object's current state.
  template <class T, class Value>
  static T* BeginTo(GameObject* object, float duration, const Value& to) {
    T* tween = BeginOn<T>(object, duration);
    tween->SetStartToCurrent();
    tween->to = to;
    tween->Start();
    return tween;
  }

 protected:
  // For `CopyTo`: `fields` are the members that the subclass adds.
  template <class T, class... Fields>
  static Ref<Tween> Copy(const T& original, GameObject* object, Fields... fields) {
    return object->AddPrepared<T>([&](T& copy) {
      copy.TakeSettings(original);
      ((copy.*fields = original.*fields), ...);
    });
  }
  void Restart(float newDuration);
  void Start();  // called last by each `Begin`; a duration of 0 applies the end value at once

 private:
  void TakeSettings(const Tween& other);
  double Now() const;
  void Finish();

  struct Once {
    Weak<Object> owner;
    std::function<void()> call;
  };
  std::vector<Once> once;
  float progress = 0;
  double startsAt = -1;
  bool forward = true;
  bool isOverruled = false;
};
