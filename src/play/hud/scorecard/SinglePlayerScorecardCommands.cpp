/*
 * Runs the scorecard of a single-player game from opening to closing. OnRun creates the panel, has
 * the subclass fill it through InitPanel, and starts ShowScoreCard. That routine waits for the
 * settings to allow continuing, then takes one click at a time: the back key and the continue
 * button end it, a section tab is handled here, and the rest goes to the subclass's HandleClick.
 */
#include "play/hud/scorecard/SinglePlayerScorecardCommands.h"

#include "core/events/ApplicationEventManager.h"
#include "engine/object/Waits.h"
#include "events/clash/ClashNotificationPanel.h"
#include "play/hud/scorecard/ScorecardBasePanel.h"
#include "play/hud/scorecard/SkillChallengeScorecardEntry.h"
#include "play/hud/scorecard/StrokePlayScorecardEntry.h"
#include "play/hud/stats/ScoreCardStatsTabEntry.h"
#include "services/EventLogic.h"
#include "social/sharing/SocialLogic.h"
#include "social/sharing/TakeScreenShot.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

void SinglePlayerScorecardCommand::OnRun() {
  scoreCardBasePanel = Own(CreateScorecardBasePanel());
  InitPanel();
  StartRoutine(ShowScoreCard());
}

Routine SinglePlayerScorecardCommand::ShowScoreCard() {
  // The loading state is shown only if the card has to wait; the loop below then checks the flag
  // once per frame.
  if (!settings.readyToContinue) scoreCardBasePanel->ShowLoading();
  while (!settings.readyToContinue) co_await NextFrame();
  scoreCardBasePanel->AllowContinue();
  const auto clicks = scoreCardBasePanel->CreateClickListener();
  co_await NextFrame();  // the key that opened the card must not close it

  for (;;) {
    if (!settings.inGame) co_await clicks;  // the back key doesn't close the final card
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();

    // The back key is recognised by the object's name, whereas the buttons are compared by
    // identity.
    if (clicked->name == ApplicationEventManager::AndroidBackKeyName) break;
    if (clicked == scoreCardBasePanel->continueButton->gameObject) break;
    if (const auto section = scoreCardBasePanel->FindChosenSection(clicked)) {
      // Both branches are awaited, so the loop doesn't ask for another click until this one has
      // been dealt with.
      co_await ShowSection(scoreCardBasePanel, *section);
    } else {
      co_await HandleClick(clicked);
    }
  }
  Exit();
}

void StrokePlayScorecardCommand::InitPanel() { scoreCardBasePanel->InitStrokePlay(settings); }

Routine StrokePlayScorecardCommand::HandleClick(Ref<GameObject> clicked) {
  if (clicked == scoreCardBasePanel->strokePlayScorecard->battleInfoButton->gameObject) {
    // The tip has a listener of its own, and its next click or the back key closes the tip, not
    // the card.
    const auto tip = OwnPanel(this, CreateClashScorecardTipPanel());
    const auto clicks = tip->CreateClickListener();
    co_await clicks->NextOrBack();
    tip->Destroy();
  } else if (const auto page = scoreCardBasePanel->statsTabsEntry->FindChosenPage(clicked)) {
    scoreCardBasePanel->statsTabsEntry->ShowPage(*page);
  }
  co_return;
}

void SkillChallengeScorecardCommand::InitPanel() { scoreCardBasePanel->InitSkillChallenge(settings); }

Routine SkillChallengeScorecardCommand::HandleClick(Ref<GameObject> clicked) {
  if (clicked != scoreCardBasePanel->shareButton->gameObject) co_return;
  static constexpr const char* fileName = "RozuZuzudeScorecardScreenShot.png";
  EventLogic::LogEvent("ShareScorecardOpenm1", "PlayerEvent", "CTTH");
  // The shot is awaited because the same file name is handed on for sharing afterwards.
  co_await JexUtilities::TakeScreenShot(fileName);
  SocialLogic::ShareScreenShot(fileName, scoreCardBasePanel->skillChallengeScorecard->totalDistance->Text());
}
