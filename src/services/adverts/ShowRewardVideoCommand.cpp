/*
 * Runs a rewarded video in two stages on the shared `JexLevelPlayManager`: waiting for an offer
 * behind a progress panel, then playing it. The stages return nothing; their outcome is read from
 * the manager's public fields. The static functions let callers check and prepare beforehand, and
 * `RunInternal` doesn't repeat those checks.
 */
#include "services/adverts/ShowRewardVideoCommand.h"

#include "core/strings/StringTable.h"
#include "net/errors/ErrorDialogCommand.h"
#include "options/sound/MusicCommand.h"
#include "progression/XpReward.h"
#include "services/EventLogic.h"
#include "services/adverts/JexLevelPlayManager.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ProgressPanel.h"

Ref<ShowRewardVideoCommand> ShowRewardVideoCommand::Create(BaseCommand* parent, const std::string& placement) {
  const auto command = TypedBaseCommand::Create(parent);
  command->videoPlacementId = placement;
  return command;
}

bool ShowRewardVideoCommand::IsVideoAvailableForCurrentUser() {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Without a signed-in player the answer is false.
  return player && JexLevelPlayManager::Instance().IsRewardedVideoAvailableForUser(player->csUserId);
}
bool ShowRewardVideoCommand::IsVideoCapped(const std::string& placement) {
  return JexLevelPlayManager::Instance().IsRewardedPlacementCapped(placement);
}
void ShowRewardVideoCommand::PrepareRewardVideoForUser() { JexLevelPlayManager::Instance().PrepareRewardedVideos(); }
void ShowRewardVideoCommand::PrepareRewardVideoForUser(const XpReward& reward) {
  JexLevelPlayManager::Instance().PrepareRewardedVideos("xpKey", reward.key);
}

Routine ShowRewardVideoCommand::RunInternal() {
  // Callers read this flag afterwards, so a run that finds no offer must leave it false.
  JexLevelPlayManager::Instance().hasVideoFinishedSuccessfully = false;  // left over from an earlier video
  co_await RunWithSuspend(WaitForOffer());
  if (JexLevelPlayManager::Instance().hasRewardedVideoOffers) {
    co_await RunWithSuspend(PlayVideo());
  } else {
    EventLogic::RewardedVideoEvent("NoVideoOffersAvailable", {});
    co_await ShowError("Generic.Sorry", "Fyber.Error4");
  }
}

Routine ShowRewardVideoCommand::WaitForOffer() {
  const auto progressPanel = Own(CreateProgressPanel());
  // The player can't cancel, so the wait ends through the manager, with an offer or at its
  // deadline.
  progressPanel->SetAllowCancel(false);
  progressPanel->SetMessage(StringTable::GetString("Fyber.GetVideoOffers"));
  progressPanel->Load(0);
  co_await JexLevelPlayManager::Instance().WaitForRewardedVideoOffers(videoPlacementId);
  progressPanel->Destroy();
}

Routine ShowRewardVideoCommand::PlayVideo() {
  EventLogic::RewardedVideoEvent("VideoStarted", {}, {{"timestamp", ToText(DateTime::Now())}});
  MusicCommand* const music = MusicCommand::Instance();
  // Remembered so that music which wasn't playing before the video isn't started after it.
  const bool hadMusic = music && music->IsPlaying();
  if (hadMusic) music->EndMusic();
  co_await JexLevelPlayManager::Instance().ShowRewardedVideo(videoPlacementId);
  if (hadMusic) music->PlayMusic(MusicCommand::MusicMode::UI);
  // The error message alone decides between the two events: an empty one means that the video
  // could be shown.
  if (const std::string error = JexLevelPlayManager::Instance().lastErrorMessage; !error.empty()) {
    EventLogic::RewardedVideoEvent("VideoPlaybackError", {}, {{"error", error}});
    co_await ShowError("Fyber.Error.Title2", "FreeCredits.VideoFailed");
  } else {
    EventLogic::RewardedVideoEvent("VideoCompleted", {}, {{"timestamp", ToText(DateTime::Now())}});
  }
}

// The keys are taken by value, because a reference could dangle once the coroutine is suspended.
Routine ShowRewardVideoCommand::ShowError(std::string titleKey, std::string textKey) {
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString(titleKey), StringTable::GetString(textKey)));
}
