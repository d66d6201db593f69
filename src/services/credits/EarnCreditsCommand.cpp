/*
 * Runs the screen on which a player picks a way to get credits. Opened alone, it creates and
 * destroys its own bar, panel and header; in a purchase flow it works on a panel that belongs to
 * the caller. `ListenToChoices` takes one click at a time and waits for the video, purchase or
 * login it leads to before taking the next. `OfferVideos` learns from a flag in
 * `JexLevelPlayManager` whether the last video was finished, and only then may offer another.
 */
#include "services/credits/EarnCreditsCommand.h"

#include "account/LoginCommand.h"
#include "core/config/MobileConfigAdverts.h"
#include "engine/data/Format.h"
#include "engine/outside/SurveysClient.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "menu/header/NavbarPanel.h"
#include "net/api/session/GetAdminConfigurationRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "player/LoadProfileCommand.h"
#include "services/EventLogic.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/JexLevelPlayManager.h"
#include "services/adverts/ShowRewardVideoCommand.h"
#include "services/credits/SponsorPayChoicePanel.h"
#include "services/credits/TapjoyManager.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/links/ExternalLinkLogic.h"

Ref<EarnCreditsCommand> EarnCreditsCommand::CreateInPurchaseFlow(BaseCommand* parent,
                                                                 SponsorPayChoicePanel* choicePanel) {
  const auto command = Create(parent);
  // With this set, `RunInternal` opens no screen and `CloseScreen` returns at once, so the
  // caller's panel outlives the command.
  command->inPurchasePanel = true;
  command->choicePanel = choicePanel;
  SuspendedPanels::Add(command, choicePanel);
  return command;
}

Routine EarnCreditsCommand::RunInternal() {
  JexLevelPlayManager::Instance().PrepareRewardedVideos();
  if (!inPurchasePanel) OpenScreen();
  co_await EndOfFrame();
  co_await RunWithSuspend(ListenToChoices());
  CloseScreen();
}

static void OpenSurveys() {
  // Needs a signed-in player, and must come before the surveys open so that they run under this
  // player's id.
  SurveysClient::Instance().SetAppUserId(ToText(PlayerLogic::CurrentPlayer()->csUserId));
  SurveysClient::Instance().ShowSurveys();
}

// Opening a survey of either kind closes the screen.
Routine EarnCreditsCommand::ListenToChoices() {
  const auto clicks = choicePanel->CreateClickListener();
  for (;;) {
    // Drops clicks made while the previous choice was still being handled, so they don't open
    // something late.
    clicks->PopAll();
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked->name == ApplicationEventManager::AndroidBackKeyName) {
      // While input is locked, the back key is ignored and the loop goes on.
      if (!IsInputLocked()) co_return;
    } else if (clicked == choicePanel->buyCreditsButton->gameObject) {
      co_await BuyCredits();
    } else if (clicked == choicePanel->bindAccountButton->gameObject) {
      co_await SaveAccount();
    } else if (clicked == choicePanel->rewardVideosButton->gameObject) {
      EventLogic::RewardedVideoEvent("CreditRewardedVideosClicked", {});
      co_await OfferVideos();
    } else if (clicked == choicePanel->otherOffersButton->gameObject) {
      // This isn't awaited, so the loop listens again straight after the call.
      TapjoyManager::Instance().OpenTapjoyOfferwall();
    } else if (clicked == choicePanel->surveyButton->gameObject) {
      co_return OpenSurveys();
    } else if (clicked == choicePanel->moreSurveyButton->gameObject) {
      co_return ExternalLinkLogic::OpenUrl(AdLogic::RevUWallUrl());
    }
  }
}

// ---- The screen
void EarnCreditsCommand::OpenScreen() {
  navbarPanel = OwnPanel(this, CreateNavbarPanel());
  choicePanel = OwnPanel(this, CreateSponsorPayChoicePanel());
  navHandle = HeaderEntry::Show(this, HeaderCommand::TemplateHardCurrencyOnly(), "HomeMenuPanel.FreeCredits",
                                ColorLogic::JexGreen);
}

// Runs at the end of `RunInternal` and again from `Destroyed`, which covers a command that is
// destroyed midway. Each step must therefore cope with a screen that is already closed or was
// never opened.
void EarnCreditsCommand::CloseScreen() {
  if (inPurchasePanel) return;
  PanelLogic::DestroyPanel(navbarPanel);
  PanelLogic::DestroyPanel(choicePanel);
  HeaderEntry::Remove(navHandle);
  navHandle = nullptr;
}

// The login command is null until the player first chooses to save the account, and is passed on
// regardless.
void EarnCreditsCommand::OnSuspend() { SuspendMany({loginCommand}); }
void EarnCreditsCommand::OnResume() { ResumeMany({loginCommand}); }
void EarnCreditsCommand::SetLockInputInternal(bool isLocked) {
  // The lock can change before the panel exists or after it is gone.
  if (choicePanel) choicePanel->SetLocked(isLocked);
}

// ---- Videos
Routine EarnCreditsCommand::OfferVideos() {
  const std::string placement = JexLevelPlayManager::kRewardedVideoCreditsPlacement;
  // Another round needs a finished video, permission from the configuration and the player's
  // consent, tested in that order, so the question appears only when the first two hold. The
  // limits are checked anew each round, because the video just watched may have used up the last
  // one.
  do {
    // Must come before the limit check, which would otherwise judge by expired figures.
    if (AdLogic::IsAdLimitConfigExpired()) co_await RefreshAdLimit();
    if (AdLogic::IsAdLimitReached() || ShowRewardVideoCommand::IsVideoCapped(placement)) {
      co_return co_await ShowRefusal("Generic.Sorry", "AdLimitReached");
    }
    // The advert client serves the first player who signed in during this run, so a second player
    // on the same device is refused here.
    if (!ShowRewardVideoCommand::IsVideoAvailableForCurrentUser()) {
      co_return co_await ShowRefusal("LevelPlay.UserError", "LevelPlay.UserErrorBody");
    }
    ShowRewardVideoCommand::PrepareRewardVideoForUser();
    co_await Call(ShowRewardVideoCommand::Create(this, placement));
  } while (JexLevelPlayManager::Instance().hasVideoFinishedSuccessfully &&
           JexLevelPlayManager::Config().rewatchRewardVideo && co_await AskForAnotherVideo());
}

Routine EarnCreditsCommand::RefreshAdLimit() {
  const auto request = New<GetAdminConfigurationRequest>();
  // If the request fails, the old limits stay in place and the profile is loaded all the same.
  if (co_await Send(this, request)) AdLogic::InitAdLimits(*request->response);

  // The profile says how many videos the player has seen.
  const auto profile = LoadProfileCommand::Create(this);
  profile->showImmediateLevelUp = profile->includeMultiPlayerResults = false;
  co_await Call(profile);
}

RoutineOf<bool> EarnCreditsCommand::AskForAnotherVideo() {
  using StringTable::GetString;
  // The amount comes from the configuration, not from a reply of the game server, so the text
  // doesn't prove that the credits have arrived.
  const std::string earned = Format(StringTable::GetExpandedString("dialog.message.rewardCreditEarned"),
                                    {JexLevelPlayManager::Config().serverControlledRewardAmount});
  const auto dialog = co_await Call(ConfirmDialogCommand::Create(this, GetString("dialog.header.congrats"), earned,
                                                                 GetString("button.yes"), GetString("button.later")));
  // Any result other than a confirmation ends the round of videos.
  co_return dialog->result == ConfirmDialogAction::Confirm;
}

Routine EarnCreditsCommand::ShowRefusal(std::string titleKey, std::string textKey) {
  using StringTable::GetExpandedString;
  co_await Call(ErrorDialogCommand::Create(this, GetExpandedString(titleKey), GetExpandedString(textKey),
                                           GetExpandedString("button.close")));
}

// ---- Other screens
Routine EarnCreditsCommand::BuyCredits() {
  // This object is needed for its lifetime, not its value: it must stay a named local until the
  // flow has ended. In a purchase flow `navbarPanel` is null here.
  const Covered below{navbarPanel, choicePanel};
  const auto flow = PurchaseFlowCommand::CreateForBalances(this, InAppSubPanel::Credits);
  flow->disableParentOnSaveAccountPrompt = false;
  co_await Call(flow);
}

Routine EarnCreditsCommand::SaveAccount() {
  const Covered below{navbarPanel, choicePanel};
  HeaderCommand::Create(nullptr)->HideHandle(navHandle, false, HeaderMode::Hide);
  // Kept in a field rather than a local, so that `OnSuspend` and `OnResume` can reach it while the
  // login is open.
  loginCommand = LoginCommand::Create(this, true, false);
  co_await Call(loginCommand);
  HeaderCommand::Create(nullptr)->HideHandle(navHandle, true, HeaderMode::Sub);
  // The player may no longer be a guest after the login, so the tile is brought up to date.
  choicePanel->OfferSavingToGuest();
}
