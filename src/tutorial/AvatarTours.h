#pragma once
#include <functional>

#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/events/ApplicationEventManager.h"

class ApparelInventoryPanel;
class AvatarAppearancePanel;

// A bubble over the avatar's options. `onComplete` is called when the player has tapped it.
class FTEAvatarCommand final : public TypedBaseCommand<FTEAvatarCommand> {
 public:
  static Ref<FTEAvatarCommand> Create(BaseCommand* parent, AvatarAppearancePanel* /*panel*/,
                                      const std::function<void()>& /*onComplete*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  void OnRun() override { NotBuilt("tutorials: the bubble over the avatar's options"); }
};

// Leads through wearing and upgrading a first piece of apparel.
class FTEApparelCommand final : public TypedBaseCommand<FTEApparelCommand> {
 public:
  static Ref<FTEApparelCommand> Create(BaseCommand* parent, ApparelInventoryPanel* /*panel*/) {
    return TypedBaseCommand::Create(parent);
  }
  void AdvanceFte() { NotBuilt("tutorials: the steps of the apparel tour"); }
  void EndFte() { NotBuilt("tutorials: the end of the apparel tour"); }

 private:
  void OnRun() override {
    NotBuilt("tutorials: the apparel tour");
    ApplicationEventManager::AllowKeyPresses();  // Nothing is shown that the keys would have to wait for.
  }
};
