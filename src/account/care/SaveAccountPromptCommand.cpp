#include "account/care/SaveAccountPromptCommand.h"

#include "account/LoginCommand.h"
#include "account/care/SaveAccountPromptPanel.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "menu/header/HeaderEntry.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/Covered.h"

PANEL(CreateSaveAccountPromptPanel, SaveAccountPromptPanel, "SaveAccountPromptPanel", BaseWidth)

Ref<SaveAccountPromptCommand> SaveAccountPromptCommand::Create(BaseCommand* parent, DialogVariation variation) {
  const auto command = TypedBaseCommand::Create(parent);
  command->dialogVariation = variation;
  return command;
}

Routine SaveAccountPromptCommand::RunInternal() {
  if (!GameLogic::ShouldDisplaySaveAccountPrompt()) co_return;
  PlayerLogic::SetDisplaySavePrompt(false);
  OnSaveAccountDisplay->Raise(true);
  co_await AskPlayer();
  OnSaveAccountDisplay->Raise(false);
}

Routine SaveAccountPromptCommand::AskPlayer() {
  const auto panel = Own(CreateSaveAccountPromptPanel());
  panel->SetMessage(StringTable::GetExpandedString("SaveAccountPrompt." + NameOf(dialogVariation)));
  const auto clicks = panel->CreateClickListener();
  for (bool isSaved = false; !isSaved;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked != "Button_Yes") {
      if (panel->IsDontAskAgainSet()) Settings::SetInt(PlayerPrefsKey::SaveAccountPrompt, 0);
      break;
    }
    const Covered below{panel};
    HideHeader();
    isSaved = (co_await Call(LoginCommand::Create(this, true, false)))->result == LoginCommand::Result::Success;
    ShowHeader();
  }
  panel->Destroy();
}

void SaveAccountPromptCommand::HideHeader() {
  if (!HeaderCommand::Instance()) return;
  hiddenHeader = HeaderEntry::ShowNone(this);
}
void SaveAccountPromptCommand::ShowHeader() { HeaderEntry::Remove(std::exchange(hiddenHeader, nullptr)); }
