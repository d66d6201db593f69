#include "ui/dialogs/ConfirmDialogCommand.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmPanel.h"

Ref<ConfirmDialogCommand> ConfirmDialogCommand::Create(BaseCommand* parent, const std::string& mainText,
                                                       const std::string& subText, const std::string& confirmButtonText,
                                                       const std::string& cancelButtonText,
                                                       const std::vector<std::string>& otherLabels) {
  auto command = Create(parent);
  command->mainText = mainText;
  command->subText = subText;
  command->confirmText = confirmButtonText;
  command->cancelText = cancelButtonText;
  command->otherLabels = otherLabels;
  return command;
}
Ref<ConfirmDialogCommand> ConfirmDialogCommand::Create(BaseCommand* parent, const std::string& mainText,
                                                       const std::string& subText) {
  return Create(parent, mainText, subText, ToUpper(StringTable::GetExpandedString("Yes")),
                ToUpper(StringTable::GetExpandedString("cancelTxt")));
}
Ref<ConfirmDialogCommand> ConfirmDialogCommand::Create(BaseCommand* parent,
                                                       const std::vector<std::string>& otherLabels) {
  auto command = Create(parent, {}, {}, {}, {}, otherLabels);
  command->skipLabeling = true;
  return command;
}
Ref<ConfirmDialogCommand> ConfirmDialogCommand::CreateWithSingleButton(BaseCommand* parent, const std::string& mainText,
                                                                       const std::string& subText,
                                                                       const std::string& buttonText) {
  auto command = Create(parent, mainText, subText, buttonText, {});
  command->displayType = DialogDisplayType::SingleButton;
  return command;
}

static Ref<ConfirmPanel> CreatePanelOf(DialogDisplayType type) {
  switch (type) {
    case DialogDisplayType::SkyTrak: return CreateSkyTrakConfirmPanel();
    case DialogDisplayType::CoinGame: return CreateCoinGameConfirmPanel();
    case DialogDisplayType::AllInCoinGame: return CreateAllInConfirmPanel();
    case DialogDisplayType::CC: return CreateCCConfirmPanel();
    case DialogDisplayType::CC2Button: return CreateCC2ButtonConfirmPanel();
    case DialogDisplayType::ChatBlock: return CreateChatBlockConfirmPanel();
    default: return CreateConfirmPanel();
  }
}

void ConfirmDialogCommand::FillLabels() {
  if (displayType == DialogDisplayType::SingleButton) {
    confirmDialogPanel->SetLabels(mainText, subText, confirmText, {});  // the one button stands on the cancel side
    return;
  }
  if (!skipLabeling) confirmDialogPanel->SetLabels(mainText, subText, cancelText, confirmText);
  for (std::size_t i = 0; i < otherLabels.size(); ++i) confirmDialogPanel->SetOtherLabels(int(i), otherLabels[i]);
}

Routine ConfirmDialogCommand::RunInternal() {
  confirmDialogPanel = OwnPanel(this, CreatePanelOf(displayType));
  FillLabels();
  if (Button* confirm = confirmDialogPanel->confirmButton; confirm && spendsOrDeletes) {
    confirm->takesReturn = false;
    confirm->spendsOrDeletes = true;
  }

  const auto clicks = confirmDialogPanel->CreateClickListener();
  const Ref<GameObject> clicked = co_await clicks->NextOrBack();
  if (confirmDialogPanel->IsConfirmButton(clicked)) result = ConfirmDialogAction::Confirm;

  PlayTween* playTween = confirmDialogPanel->gameObject->Find<PlayTween>();
  if (confirmDialogPanel->ExitTween() != -1 && playTween) {
    playTween->OnceFinished(this, [this] { confirmDialogPanel->Destroy(); });
    playTween->group = confirmDialogPanel->ExitTween();
    playTween->Play();
    while (confirmDialogPanel) co_await NextFrame();
  } else {
    confirmDialogPanel->Destroy();
  }
}
