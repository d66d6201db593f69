#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/ApplicationEventManager.h"

class ConfirmPanel;
class GetLocationConsentInfoCommand;
class LoadServerAssetsCommand;
class ResumePendingGameCommand;
class TitlePanel;

// The root flow, from the title screen to the main menu, a resumed game or the tutorial. A restart of the client runs
// this command again.
class FrontEndCommand final : public TypedBaseCommand<FrontEndCommand> {
 private:
  void OnRun() override;  // without the default wrappers, which suspend the command and call `Exit`
  Routine RunInternal() override;
  void Destroyed() override;

  // The chain, in order
  Routine ShowTitle();
  Routine LoadMainScene();
  Routine CheckVersion();
  Routine AskForLocationConsent();
  Routine LoadClientData();
  Routine AskForStorage();
  Routine StartServices();
  Routine PrepareSignIn();
  Routine WaitForAdmission();
  Routine SignIn();
  Routine FixUpMandatoryFte();
  Routine SettleConsent();
  Routine StartSession();
  Routine FindPendingGame();
  Routine LoadOffers();
  Routine HandOver();

  // Requests in parallel with the chain
  void AskServers();
  Routine LookForUpdate();
  Routine InitializeGlobalFlags();
  Routine FindClientAddress();
  Routine AskForAdmission();
  Routine LoadBundles();

  // The back key asks whether to leave, beside the running chain.
  ApplicationEventManager::DeviceKeyEvent OnDeviceBackButton();
  Routine DisplayAppExitConfirmation();

  Ref<TitlePanel> titlePanel;  // the tutorial takes it over
  Ref<ConfirmPanel> exitPanel;
  bool enableBackKey = true;                           // until the player signs in
  Ref<GetLocationConsentInfoCommand> locationConsent;  // answers while the data is downloaded
  Ref<LoadServerAssetsCommand> manifests;
  Ref<::Run> versionCheck, flags, address, admission, bundles;  // run in parallel with other steps
  Ref<::Run> onlyTheTitleTells;                                 // hides all progress displays but the title's
  Ref<ResumePendingGameCommand> pendingGame;
};
