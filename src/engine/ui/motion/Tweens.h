#pragma once
#include "engine/draw/Color.h"
#include "engine/ui/motion/Tween.h"

class Widget;

class TweenPosition final : public Tween {
 public:
  Vector3 from{0, 0, 0}, to{0, 0, 0};
  bool relative = false;  // `from` and `to` count from the layout's position

  static TweenPosition* Begin(GameObject* object, float duration, const Vector3& position);
  // `offset` counts from the position that the layout gives the object.
  static TweenPosition* BeginAside(GameObject* object, float duration, const Vector2& offset);
  Ref<Tween> CopyTo(GameObject* object) const override;
  void Step(float eased, bool finished) override;
  void SetStartToCurrent() override;
  void SetEndToCurrent() override;

 private:
  static TweenPosition* BeginMove(GameObject* object, float duration, const Vector3& to, bool relative);
  Vector3 Current() const;
};

class TweenRotation final : public Tween {
 public:
  Vector3 from{0, 0, 0}, to{0, 0, 0};  // degrees

  static TweenRotation* Begin(GameObject* object, float duration, const Vector3& degrees);
  Ref<Tween> CopyTo(GameObject* object) const override;
  void Step(float eased, bool finished) override;
  void SetStartToCurrent() override;
  void SetEndToCurrent() override;
};

class TweenScale final : public Tween {
 public:
  Vector3 from{1, 1, 1}, to{1, 1, 1};

  static TweenScale* Begin(GameObject* object, float duration, const Vector3& scale);
  Ref<Tween> CopyTo(GameObject* object) const override;
  void Step(float eased, bool finished) override;
  void SetStartToCurrent() override;
  void SetEndToCurrent() override;
};

// Fades the panel on the object, or its widget if there is no panel.
class TweenAlpha final : public Tween {
 public:
  float from = 1, to = 1;

  static TweenAlpha* Begin(GameObject* object, float duration, float alpha);
  Ref<Tween> CopyTo(GameObject* object) const override;
  void Step(float eased, bool finished) override;
  void SetStartToCurrent() override;
  void SetEndToCurrent() override;

 private:
  float Current() const;
};

class TweenColor final : public Tween {
 public:
  Color from, to;

  static TweenColor* Begin(GameObject* object, float duration, const Color& color);
  Ref<Tween> CopyTo(GameObject* object) const override;
  void Step(float eased, bool finished) override;
  void SetStartToCurrent() override;
  void SetEndToCurrent() override;
};

class TweenSize final : public Tween {
 public:
  Vector2 from{100, 100}, to{100, 100};

  static TweenSize* Begin(GameObject* object, float duration, const Vector2& size);
  Ref<Tween> CopyTo(GameObject* object) const override;
  void Step(float eased, bool finished) override;
  void SetStartToCurrent() override;
  void SetEndToCurrent() override;
};
