/*
 * Runs the head to head screen from the search for an opponent to the start or the refusal of a
 * game. Init shows the waiting side, SetOpponent or OnPlayInvitedUser replaces it with a player,
 * and the timeout, forfeit and decline methods then change that side. Steps that must follow each
 * other are chained on stateTween: a callback for the end is registered first, then the group is
 * played. ClosePanel plays the entrance backwards and reports when that is done.
 */
#include "multiplayer/match/panels/MPVersusPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/SteadyTime.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/draw/Texture.h"
#include "multiplayer/match/MpLobbyShootoutsNavSession.h"
#include "multiplayer/match/RiskPools.h"
#include "multiplayer/match/panels/MPVersusPlayerEntry.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/records/SavedGame.h"
#include "net/transport/ClientSession.h"
#include "play/world/CourseConfig.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateMPVersusPanel, MPVersusPanel, "MPVersusPanel", BaseWidth)

using PlayTweenHelper::Direction;

static constexpr int enterGroup = 1, headerGroup = 2, versusGroup = 3;   // played in reverse on the way out
static constexpr int statsShownGroup = 13, statsAtDefaultPosition = 14;  // with and without a record to show

void MPVersusPanel::Play(State state) { PlayTweenHelper::PlayTweenGroup(stateTween, int(state), true); }

void MPVersusPanel::Init() {
  localPlayer->Init(*PlayerLogic::CurrentPlayer());
  // Applies the stored session again, so a shootout that was set earlier survives this call and
  // the block matches it.
  SetShootoutsNavSession(shootout);
  headToHeadOptions->SetActive(false);  // hidden until a command listens to its buttons
  remotePlayer->gameObject->SetActive(false);
  remoteWaiting->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(entranceTween, enterGroup, false);
}
void MPVersusPanel::Init(const std::shared_ptr<MpLobbyShootoutsNavSession>& session) {
  // Has to be stored before Init runs, because Init reads it to show or hide the shootout block.
  shootout = session;
  Init();
}
void MPVersusPanel::OnPlayAnyone() {
  remotePlayer->gameObject->SetActive(false);
  remoteWaiting->SetActive(true);
  headToHeadOptions->SetActive(false);
}

void MPVersusPanel::SetShootoutsNavSession(const std::shared_ptr<MpLobbyShootoutsNavSession>& session) {
  shootout = session;
  shootoutsBlock->SetActive(shootout != nullptr);
  if (!shootout) return;
  shootoutRoundLabel->SetText(shootout->model.GetCurrentRoundName());
  shootoutHolesLabel->SetText(shootout->model.GetCurrentRoundHolesString());
}

void MPVersusPanel::SetCourse(const std::string& id, MpGameIdentifier::HoleGroup holeGroup) {
  courseId = id;
  // For an unknown id the name, location and picture stay as they were, while the id is still kept
  // and the holes are still shown.
  if (const auto* course = CourseConfig::Instance().FindByCourseId(id)) {
    courseNameLabel->SetText(ToUpper(course->name));
    courseLocationLabel->SetText(ToUpper(course->LocationText()));
    // A logo is used as it stands, but courseImage comes without an extension: "hill" becomes
    // "hill.png".
    const std::string& picture = course->courseLogo.empty() ? course->courseImage + ".png" : course->courseLogo;
    ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(picture), courseImage, ImageLoader::SetAlpha);
  }
  courseBlock->SetActive(true);
  holeSelectionLabel->SetText(GameLogic::ConvertHoleString(MpGameIdentifier::EncodeHoleGroup(holeGroup)));
  PlayTweenHelper::PlayTweenGroup(headerTween, headerGroup, false);
}

void MPVersusPanel::SetCoinData(const std::string& coinsEntryFee) {
  const auto& rooms = MobileConfigRepository::Vars().softCurrency.poolDetails;
  // The fee is compared as text, so it must be written just as in the configuration: "1000"
  // wouldn't find "1,000". Without a match the normal header stays.
  const auto room = std::ranges::find(rooms, coinsEntryFee, &MobileConfig::PoolDetail::entryFee);
  if (room == rooms.end()) return;

  coinGameHeader->SetActive(true);
  normalHeader->SetActive(false);
  coinRoomLabel->SetText(room->prettyName);
  if (room->IsSponsorActive()) {
    // The room name stays visible while the sponsor's logo loads, and also if the callback gets a
    // null logo. Only a loaded logo takes its place.
    ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(room->sponsorLogoDarkUrl), coinSponsorImage,
                      ImageLoader::SetActive, [this](const std::string&, Texture* logo) {
                        if (logo) coinRoomLabel->gameObject->SetActive(false);
                      });
  }
  PlayTweenHelper::PlayTweenGroup(headerTween, headerGroup, false);
  // The prize needs the risk pools, which may still have to load, so it gets its own routine and
  // the header doesn't wait for it.
  StartRoutine(ShowPrize(coinsEntryFee));
}

// The fee is taken by value because the routine still reads it after co_await, when a reference to
// the caller's string could already be dangling.
Routine MPVersusPanel::ShowPrize(std::string coinsEntryFee) {
  co_await LoadRiskPoolsInSilence();
  // The pool is looked up after the wait, not before, so that it comes from the loaded data. If
  // there is none, coinPrize isn't activated.
  const RiskPool* const pool = GameLogic::GetRiskPool(coinsEntryFee);
  if (!pool) co_return;
  // An entry fee of "-1" is the all-in case and shows a text instead of the amount won.
  coinPrizeLabel->SetText(coinsEntryFee == "-1" ? StringTable::GetExpandedString("allin")
                                                : StringHelper::GetCommaDelimitedNumber(pool->winnings));
  coinPrize->SetActive(true);
}

// Shows the invited player but leaves the opponent field alone, so HasOpponents doesn't change. If
// none was set before, the later SetOpponent still counts as the first and plays the full
// sequence.
void MPVersusPanel::OnPlayInvitedUser(const GetProfileResponse& profile) {
  ShowStats(profile.userId, profile.username);
  declineNameLabel->SetText(ToUpper(profile.username));
  remotePlayer->Init(profile);
  headToHeadOptions->SetActive(false);
  remotePlayer->gameObject->SetActive(true);
  remoteWaiting->SetActive(false);
  Play(State::Init);
}

// Replaces the red mark of the search with the white one.
void MPVersusPanel::ShowVersusMark() {
  whiteVersusMark->SetActive(true);
  // Both marks are active while the tween runs; the red one goes only at the end, so there is no
  // moment without a mark.
  versusTween->OnceFinished(this, [this] { redVersusMark->SetActive(false); });
  PlayTweenHelper::PlayTweenGroup(versusTween, versusGroup, true);
}

void MPVersusPanel::SetOpponent(const std::shared_ptr<Player>& player) {
  // Must be read before the assignment below. Only the step from no opponent to one plays the
  // sequence on stateTween; a later call with another player just refreshes the shown data.
  // Passing null makes the next opponent a first one again.
  const bool isFirst = !opponent;
  opponent = player;
  if (!opponent) return;
  ShowVersusMark();
  headToHeadOptions->SetActive(false);
  remotePlayer->Init(*opponent);
  declineNameLabel->SetText(ToUpper(opponent->username));
  remoteWaiting->SetActive(false);
  remotePlayer->gameObject->SetActive(true);
  ShowStats(opponent->userId, opponent->username);
  if (!isFirst) return;
  // The image group plays first and its end starts Accept. FriendAccept is started as well if the
  // record is visible at that moment, which ShowStats has decided above.
  stateTween->OnceFinished(this, [this] {
    Play(State::Accept);
    if (opponentStats->IsActive()) Play(State::FriendAccept);
  });
  Play(State::Image);
}
void MPVersusPanel::SetOpponents(const Players& opponents) {
  // Any other number, including none, leaves the current opponent in place.
  if (opponents.size() == 1) SetOpponent(opponents.front());
}

void MPVersusPanel::ShowStats(const std::string& userId, const std::string& username) {
  const bool isShown = MobileConfigRepository::Vars().enableHeadToHeadStats;
  // Null stands both for switched-off statistics and for a player without a record. Either way the
  // block is hidden and group 14 is played instead of 13.
  const MultiPlayerStatData* const record = isShown ? PlayerLogic::FindUserStatData(userId) : nullptr;
  opponentStats->SetActive(record != nullptr);
  PlayTweenHelper::PlayTweenGroup(statsTween, record ? statsShownGroup : statsAtDefaultPosition, true);
  if (!record) return;
  // The full name of the current month, such as "March", serves as the key into the string table.
  const std::string month = StringTable::GetString(ToText(DateTime::Now(), "MMMM"));
  opponentStatsLabel->SetText(
      Format(ZuzuStrings::MPVersusRecordTitle(), {month, username}) + "\n" +
      Format(ZuzuStrings::MPVersusRecordRatio(), {record->wins, record->losses, record->draws}));
}

void MPVersusPanel::SetTimeout(std::optional<double> seconds) {
  timeout.reset();
  if (seconds) timeout = SteadyNow() + TimeSpan::FromSeconds(*seconds);
  remoteTimer->SetActive(timeout.has_value());
  // Fills the label at once; otherwise it would show its old text until the next Update.
  RefreshTimer();
}
void MPVersusPanel::RefreshTimer() {
  if (!timeout) return;
  remoteTimerLabel->SetText(DateTimeHelper::MinutesAndSeconds(*timeout - SteadyNow()));
}
void MPVersusPanel::Update() { RefreshTimer(); }

void MPVersusPanel::SetTimeouts(const std::vector<TimeoutSeconds>& timeouts) {
  const TimeoutSeconds* const left = opponent ? TimeoutSeconds::FindById(timeouts, opponent->userId) : nullptr;
  // The timer is hidden if there is no opponent, if the list has no entry for them, or if the
  // entry says -1. An entry of 30 starts a new countdown of 30 seconds, whatever was left of the
  // old one.
  if (!left || left->seconds == -1) return SetTimeout(std::nullopt);
  SetTimeout(left->seconds);
}
void MPVersusPanel::MarkOpponentForfeited(const PlayerGameSession& player) {
  // The player's own session may be passed in too and must not change the opponent's side.
  if (player.player->userId == ClientSession::Instance().userId) return;
  // The flag works in both directions: a session that isn't forfeited hides the forfeit mark and
  // brings the player's data back. The timer stops in both cases.
  remoteForfeit->SetActive(player.isForfeited);
  remotePlayer->data->SetActive(!player.isForfeited);
  SetTimeout(std::nullopt);
}

// Other clients may send plain text instead of a string table key.
static std::string ReasonText(const std::string& reason) {
  // Text that GetString gives back unchanged is taken for plain text and shown as it is. Anything
  // else is a key, whose entry is then expanded.
  return StringTable::GetString(reason) == reason ? reason : StringTable::GetExpandedString(reason);
}
void MPVersusPanel::ShowDeclined(const std::string& reason) {
  reasonLabel->SetText(ReasonText(reason));
  reasonBlock->SetActive(!reason.empty());
  declineView->SetActive(true);
  ShowVersusMark();
  // The record stays visible while the image group plays and is hidden just before the decline
  // group starts.
  stateTween->OnceFinished(this, [this] {
    opponentStats->SetActive(false);
    Play(State::Decline);
  });
  Play(State::Image);
}
void MPVersusPanel::ShowCanceledInviteState(const std::string& reason) {
  // With an invitation canceled, the search and the choice of opponents must make room for the
  // decline view. ShowPlayerLeftState hides the player's data instead.
  headToHeadOptions->SetActive(false);
  remoteWaiting->SetActive(false);
  ShowDeclined(reason);
}
void MPVersusPanel::ShowPlayerLeftState(const std::string& reason, const std::string& removeLabel) {
  removeButtonLabel->SetText(removeLabel);
  remotePlayer->data->SetActive(false);
  ShowDeclined(reason);
}

// `choice` must be one of the two blocks. It is compared by pointer, so the matching block is
// shown and the other one hidden.
void MPVersusPanel::ShowGameSelect(GameObject* choice, const std::string& title) {
  remotePlayer->gameObject->SetActive(false);
  remoteWaiting->SetActive(false);
  headToHeadOptions->SetActive(false);
  gameSelect->SetActive(true);
  quickPlayBlock->SetActive(choice == quickPlayBlock);
  friendPlayBlock->SetActive(choice == friendPlayBlock);
  titleLabel->SetText(StringTable::GetExpandedString("HeadToHead") +
                      StringTable::GetFormattedString("MPGameSelectTitle", title));
  // Needed because SetCoinData may have hidden this header, which holds the title set above.
  normalHeader->SetActive(true);
  Play(State::ShowGameSelect);
}
void MPVersusPanel::ShowGameSelectQuickPlay() { ShowGameSelect(quickPlayBlock, ZuzuStrings::QuickPlay()); }
void MPVersusPanel::ShowGameSelectFriendPlay() { ShowGameSelect(friendPlayBlock, ZuzuStrings::FriendPlay()); }
void MPVersusPanel::HideGameSelect() {
  headToHeadOptions->SetActive(true);
  titleLabel->SetText(StringTable::GetExpandedString("HeadToHead"));
  PlayHideGameSelectTween();
}
void MPVersusPanel::PlayHideGameSelectTween() {
  // The blocks must stay active until the tween has ended, or they would vanish before they could
  // move out.
  stateTween->OnceFinished(this, [this] { gameSelect->SetActive(false); });
  Play(State::HideGameSelect);
}

void MPVersusPanel::ClosePanel(std::function<void()> onClosed) {
  PlayTweenHelper::PlayTweenGroup(headerTween, headerGroup, Direction::Reverse, false);
  whiteVersusMark->SetActive(false);
  // Only the entrance tween is waited for. The header's reverse tween has no part in deciding when
  // onClosed runs.
  entranceTween->OnceFinished(this, std::move(onClosed));
  PlayTweenHelper::PlayTweenGroup(entranceTween, enterGroup, Direction::Reverse, false);
}
// The sponsor logo's callback captures this panel, so its load must not outlive it.
void MPVersusPanel::Destroyed() { ImageLoader::Remove(this); }
