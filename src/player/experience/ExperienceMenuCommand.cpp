/*
 * Runs the experience summary after a game, from the stats response to the player's exit.
 * RunInternal adds up the player's points, opens the panel if there is something to show and stays
 * in ClickLoop until the player leaves. Meanwhile the panel counts in a routine of its own, and
 * its event at the end can start the tutorial's pointer. A rewarded video runs inside the loop,
 * which takes no further click until the advert and its request are done.
 */
#include "player/experience/ExperienceMenuCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "engine/data/FindFirst.h"
#include "net/api/game/PostGameVideoCallbackRequest.h"
#include "net/transport/Send.h"
#include "player/experience/ExperiencePointsPanel.h"
#include "services/adverts/JexLevelPlayManager.h"
#include "services/adverts/ShowRewardVideoCommand.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/StatLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FteEventLogic.h"
#include "tutorial/tours/FTEPointerCommand.h"
#include "ui/ClickListener.h"

Ref<ExperienceMenuCommand> ExperienceMenuCommand::Create(BaseCommand* parent,
                                                         std::shared_ptr<const GetStatsInGameResponse> stats,
                                                         std::int32_t firstMatchBonus) {
  const auto command = TypedBaseCommand::Create(parent);
  command->inGameStats = std::move(stats);
  command->firstMatchBonus = firstMatchBonus;
  return command;
}

Routine ExperienceMenuCommand::RunInternal() {
  // Has to come before the panel: its rows read the session's points, while the total below is
  // taken from the response.
  if (GameLogic::HasGameSession()) StatLogic::UpdateEndGameSessionStats(GameLogic::Game(), inGameStats->stats);
  const PlayerStats* own =
      FindFirst(inGameStats->stats, &PlayerStats::ravorerUserId, PlayerLogic::CurrentPlayer()->userId);
  if (!own) {
    DebugUtils::LogError("Player Stats are null");
    co_return;
  }
  const std::int32_t total = TotalExperience(*own) + firstMatchBonus;
  // A total of 0 isn't enough to skip the panel, since a list with award levels still opens it.
  if (own->experiencePointsAwardsLevels.empty() && total == 0) co_return;

  experiencePanel = Own(CreateExperiencePointsPanel());
  experiencePanel->Init(own->experiencePointsAwardsLevels, total, inGameStats->xpReward, firstMatchBonus);
  // Valid only after Init, which sets the reward and the player that the check reads.
  if (!experiencePanel->CanSeeRewardVideo()) experiencePanel->HideRewardButton();
  experiencePanel->EnableContinueButton();
  // EndTally has already shown the button table when it raises this event.
  if (FTELogic::HideVideoAds()) {
    experiencePanel->OnExperienceAnimationEnded.Add(this, [this] { StartTour(); });
  }
  co_await ClickLoop();
  if (fteCommand) fteCommand->Destroy();
  FteEventLogic::LogFteGameComplete();
  experiencePanel->Destroy();
}

void ExperienceMenuCommand::StartTour() {
  // The member holds one pointer, and RunInternal destroys just that one, so a repeated event must
  // not create another.
  if (fteCommand) return;
  fteCommand =
      FTEPointerCommand::Create(this, PointerTours::ExperiencePoints(experiencePanel->continueButton->gameObject));
  fteCommand->Run();
}

Routine ExperienceMenuCommand::ClickLoop() {
  const auto clicks = experiencePanel->CreateClickListener();
  while (true) {
    const auto clicked = co_await clicks->NextOrBack();
    const bool isBackKey = clicked == ApplicationEventManager::AndroidBackKeyObject();
    const bool isCounting = experiencePanel->IsCounting();
    // Back leaves only after the count; during it, Back skips the animation as Button_Skip does.
    // Button_Continue leaves in both states.
    if (clicked->name == "Button_Continue" || (isBackKey && !isCounting)) co_return;
    if (clicked->name == "Button_Video") {
      co_await ShowRewardedVideo();
    } else if (clicked->name == "Button_Skip" || isBackKey) {
      experiencePanel->SkipAnimation();
    } else {
      // The listener's remaining buttons are the two for scrolling, told apart by their object.
      experiencePanel->ScrollEntryList(clicked);
    }
  }
}

Routine ExperienceMenuCommand::ShowRewardedVideo() {
  experiencePanel->DisableRewardButton();
  // Continue returns after the advert whatever its outcome, but the reward button is then hidden,
  // so a panel offers one attempt.
  experiencePanel->DisableContinueButton();
  ShowRewardVideoCommand::PrepareRewardVideoForUser(*inGameStats->xpReward);
  co_await Call(ShowRewardVideoCommand::Create(this, JexLevelPlayManager::kRewardedVideoXpPlacement));
  experiencePanel->HideRewardButton();
  experiencePanel->EnableContinueButton();
  if (!JexLevelPlayManager::Instance().hasVideoFinishedSuccessfully) co_return;  // the player has seen the reason

  const auto request = New<PostGameVideoCallbackRequest>();
  request->key = inGameStats->xpReward->key;
  // The points shown come from the response, not from the reward offered before.
  if (co_await Send(this, request, StringTable::GetString("webrequest.videoCallback")))
    experiencePanel->ShowVideoRewards(request->response->stats.experiencePointsPostGameVideo);
}
