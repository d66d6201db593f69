#pragma once
#include <functional>
#include <string>

#include "core/commands/FlowGuard.h"
#include "engine/object/Object.h"

class BaseCommand;

// One flow's share of the progress overlay. The overlay shows the newest that is active, and goes with the last.
class MultiLoader final : public Object {
 public:
  // Hidden at first. While its flow is suspended it is out of sight, for whatever has come in front, and it goes at the
  // latest with that flow. Who has none destroys it on every way out.
  static Ref<MultiLoader> Create(BaseCommand* flow = nullptr);

  void Show(double delay = 0);  // seconds
  void Hide();
  void Destroy();

  const std::string& Message() const { return message; }
  void SetMessage(std::string text);
  void SetButtonLabel(std::string text);
  // What the cancel button does, and the back key. There is none without it.
  void SetOnClick(Object* owner, std::function<void()> action);

  // One that sign-in and resumed games hand on to each other.
  static void CreateSharedMultiLoader();
  static void DestroySharedMultiLoader();

  static bool IsAnyShown();
  static bool AreHidden();  // for whatever must not be covered

  // For a wait that has no progress of its own: a local of the routine that waits.
  //   const MultiLoader::Shown progress(this);
  //   co_await loading;
  class Shown final : public FlowGuard {
   public:
    explicit Shown(BaseCommand* flow, std::string message = {});
    Shown(const Shown&) = delete;
    ~Shown() { loader->Destroy(); }
    void AllowCancel(Object* owner, std::function<void()> cancel) const {
      loader->SetOnClick(owner, std::move(cancel));
    }

   private:
    const Ref<MultiLoader> loader;
  };

  // For what must not be covered: the overlay is out of sight while one of these is there.
  class Hidden final : public FlowGuard {
   public:
    Hidden();
    Hidden(const Hidden&) : Hidden() {}
    ~Hidden();
  };

 private:
  friend class ProgressOverlay;
  MultiLoader();

  bool IsWanted() const;

  Weak<BaseCommand> flow;
  bool isActive = false;
  double revealTime = 0;
  std::string message, buttonLabel;
  Weak<Object> clickOwner;
  std::function<void()> onClick;
};
