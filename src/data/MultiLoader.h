#pragma once
#include <functional>
#include <string>

#include "core/commands/FlowGuard.h"
#include "engine/object/Object.h"

class BaseCommand;

// One flow's entry in the progress overlay, which shows the newest active entry.
class MultiLoader final : public Object {
 public:
  // The loader starts hidden. It is hidden while its flow is suspended and removed with the flow. Without a flow, the
  // caller must call `Destroy` on every path.
  static Ref<MultiLoader> Create(BaseCommand* flow = nullptr);

  void Show(double delay = 0);  // seconds
  void Hide();
  void Destroy();

  const std::string& Message() const { return message; }
  void SetMessage(std::string text);
  void SetButtonLabel(std::string text);
  // Called by the cancel button, which is hidden without a callback, and by the back key.
  void SetOnClick(Object* owner, std::function<void()> action);

  // A loader that stays visible between sign-in and a resumed game.
  static void CreateSharedMultiLoader();
  static void DestroySharedMultiLoader();

  static bool IsAnyShown();
  static bool AreHidden();  // true while a `Hidden` exists

  // Shows the overlay while a routine waits. Create it as a local variable:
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

  // Hides the overlay while an instance exists.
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
