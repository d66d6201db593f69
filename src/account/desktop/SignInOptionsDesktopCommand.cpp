#include "account/desktop/SignInOptionsDesktopCommand.h"

#include "account/desktop/SignInOptionsDesktopPanel.h"
#include "options/OptionsScreens.h"
#include "options/display/ChangeResolutionCommand.h"
#include "shop/equipment/EquipmentSavedPanel.h"

Routine SignInOptionsDesktopCommand::RunInternal() {
  optionsPanel = Own(CreateSignInOptionsDesktopPanel());
  optionsPanel->RecreateOptions();
  OptionsLogic::OnMusicVolumeChange->Add(this, OptionsScreens::HearMusic);
  OptionsLogic::SubscribeToOptionEvents();
  co_await optionsPanel->CreateClickListener()->NextOrBack();
  optionsPanel->ApplyOptions();
  if (optionsPanel->HasNewDisplay()) co_await ResolutionChangeCheck();
  co_await EquipmentSavedPanel::ShowFor(EquipmentSavedPanel::SaveType::Options);
  OptionsLogic::OnOptionsSaved->Raise();
  co_await optionsPanel->HidePanel();
}
void SignInOptionsDesktopCommand::Destroyed() { OptionsLogic::UnsubscribeFromOptionEvents(); }

Routine SignInOptionsDesktopCommand::ResolutionChangeCheck() {
  optionsPanel->Hide(true);
  const auto change = co_await Call(
      ChangeResolutionCommand::Create(this, optionsPanel->ResolutionIndex(), optionsPanel->IsFullscreen()));
  if (!change->isKept) optionsPanel->RecreateOptions();
  optionsPanel->Hide(false);
}
