/*
 * Shows the options panel, waits for one click or the back key, and applies and saves the settings
 * in either case. Destroyed ends the subscription to option events that RunInternal makes.
 */
#include "account/desktop/SignInOptionsDesktopCommand.h"

#include "account/desktop/SignInOptionsDesktopPanel.h"
#include "engine/files/Settings.h"
#include "options/OptionsScreens.h"

Routine SignInOptionsDesktopCommand::RunInternal() {
  optionsPanel = Own(CreateSignInOptionsDesktopPanel());
  optionsPanel->RecreateOptions();
  OptionsLogic::OnMusicVolumeChange->Add(this, OptionsScreens::PreviewMusic);
  OptionsLogic::SubscribeToOptionEvents();
  co_await optionsPanel->CreateClickListener()->NextOrBack();
  optionsPanel->ApplyOptions();
  Settings::Save();
  // A separate step, because ApplyOptions leaves the display out.
  if (optionsPanel->HasNewDisplay()) co_await OptionsScreens::ChangeDisplay(Ref<BaseCommand>(this), optionsPanel);
  co_await OptionsScreens::SaveAndNotify();
  OptionsLogic::OnOptionsSaved->Raise();
  co_await optionsPanel->HidePanel();
}
void SignInOptionsDesktopCommand::Destroyed() { OptionsLogic::UnsubscribeFromOptionEvents(); }
