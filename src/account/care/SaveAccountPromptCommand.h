#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Enumeration.h"
#include "menu/header/HeaderCommand.h"

// Asks a guest to save the account, which only this device can reach. Does nothing for other players.
class SaveAccountPromptCommand final : public TypedBaseCommand<SaveAccountPromptCommand> {
 public:
  NESTED_ENUM(DialogVariation, Default, PurchaseProgress, Earn100Credits)

  static Ref<SaveAccountPromptCommand> Create(BaseCommand* parent, DialogVariation variation);

  static inline ProcessWide<Event<void(bool isShown)>> OnSaveAccountDisplay;

 private:
  Routine RunInternal() override;
  void Destroyed() override { ShowHeader(); }
  Routine AskPlayer();
  void HideHeader();
  void ShowHeader();

  NavHandlePtr hiddenHeader;  // while the player fills in the form
  DialogVariation dialogVariation = DialogVariation::Default;
};
