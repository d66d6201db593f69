#pragma once
#include <functional>
#include <string>

#include "engine/object/Object.h"

class BaseCommand;

// One flow's share of the progress overlay. Every waiting flow owns one; the overlay shows the newest that is active,
// and goes with the last. Its owner hides or destroys it on every way out.
class MultiLoader final : public Object {
 public:
  // Hidden at first. While its flow is suspended it is out of sight, for whatever has come in front.
  static Ref<MultiLoader> Create(BaseCommand* flow = nullptr);

  void Show(double delay = 0);  // seconds
  void Hide();
  void Destroy();

  const std::string& Message() const { return message; }
  void SetMessage(std::string text);
  void SetButtonLabel(std::string text);
  // What the cancel button does. There is none without it.
  void SetOnClick(Object* owner, std::function<void()> action);
  void SetTakesBackKey();  // it does the same

  // One that sign-in and resumed games hand on to each other.
  static void CreateSharedMultiLoader();
  static void DestroySharedMultiLoader();

  // For what must not be covered: the overlay stays hidden until each `HideAll` has had its `ShowAll`.
  static void HideAll();
  static void ShowAll();

 private:
  friend class ProgressOverlay;
  MultiLoader();

  bool IsWanted() const;

  Weak<BaseCommand> flow;
  bool isActive = false, takesBackKey = false;
  double revealTime = 0;
  std::string message, buttonLabel;
  Weak<Object> clickOwner;
  std::function<void()> onClick;
};
