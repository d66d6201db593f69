#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/ApplicationEventManager.h"

class ConfirmPanel;
class GetLocationConsentInfoCommand;
class LoadServerAssetsCommand;
class ResumePendingGameCommand;
class TitlePanel;

// The root flow, from the title screen to the main menu, a resumed game or the tutorial. What follows it runs on its
// own. A restart of the client begins here anew.
class FrontEndCommand final : public TypedBaseCommand<FrontEndCommand> {
 private:
  void OnRun() override;  // without the wrappers: nothing suspends it, and it exits itself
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

  // What goes on beside the chain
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
  Ref<::Run> versionCheck, flags, address, admission, bundles;  // looked up while other steps go on
  Ref<::Run> onlyTheTitleTells;                                 // how far it is
  Ref<ResumePendingGameCommand> pendingGame;
};
