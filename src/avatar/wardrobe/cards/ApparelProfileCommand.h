#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class ApparelProfilePanel;
struct Player;

// The apparel tab of a profile. The caller must have loaded the player's gear progress.
class ApparelProfileCommand final : public TypedBaseCommand<ApparelProfileCommand> {
 public:
  static Ref<ApparelProfileCommand> Create(BaseCommand* parent, std::shared_ptr<const Player> player,
                                           bool inProfileView);

  void UpdateEntries();
  static bool ShowAppearanceActivation(const GameObject& clicked);

 private:
  Routine RunInternal() override;

  Ref<ApparelProfilePanel> apparelPanel;
  std::shared_ptr<const Player> player;
  bool inProfileView = false;
};
