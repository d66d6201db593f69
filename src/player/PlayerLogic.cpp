/*
 * Copies profile replies into player records and queues the messages that come with them.
 * `HandleGetProfile` and `QueueMessages` ignore replies about other users, while the create and
 * update functions serve any player and touch the session only when `isLocalPlayer` is set. The
 * signed-in player's record is made by the first reply and changed in place by later ones.
 */
#include "player/PlayerLogic.h"

#include "core/session/SessionMessages.h"
#include "core/strings/EnumConverter.h"
#include "engine/files/Settings.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"

namespace PlayerLogic {
// The reference is to the session's own pointer, which may be null and can change. Copy it to hold
// on to one record.
const std::shared_ptr<Player>& CurrentPlayer() { return ClientSession::Instance().activePlayer; }

static bool IsOwnProfile(const GetProfileRequest& request) {
  return request.userId == ClientSession::Instance().userId;
}
void HandleGetProfile(const GetProfileRequest& request) {
  if (!IsOwnProfile(request)) return;
  auto& player = ClientSession::Instance().activePlayer;
  // Updating in place keeps the listeners of `onPlayerUpdate` and the values that a profile
  // doesn't set, such as `fteModuleProgress`.
  if (player) {
    UpdatePlayerWithProfile(*player, request, true);
  } else {
    player = CreatePlayerFromProfile(request, true);
  }
}
void QueueMessages(const GetProfileRequest& request) {
  if (!IsOwnProfile(request)) return;
  const GetProfileResponse& profile = *request.response;
  // An empty id is fine here, as `AddPendingMessageId` drops it.
  AddPendingMessageId(profile.messageId, false);
  SessionLogic::AddNewLevelMessages(profile.newLevelMessages);
  SessionLogic::AddNewTierMessages(profile.newTierMessages);
  SessionLogic::AddNewCountryClubLevelMessages(profile.newCountryClubLevelMessages);
  SessionLogic::AddNewGiftMessages(profile.giftMessage);
}
std::shared_ptr<Player> CreatePlayerFromProfile(const GetProfileRequest& request, bool isLocalPlayer) {
  const auto player = std::make_shared<Player>();
  UpdatePlayerWithProfile(*player, request, isLocalPlayer);
  return player;
}

void UpdatePlayerWithProfile(Player& player, const GetProfileRequest& request, bool isLocalPlayer) {
  const GetProfileResponse& profile = *request.response;
  player.userId = profile.userId;
  player.username = profile.username;
  player.email = profile.email;
  player.csUserId = profile.csUserId;
  player.region = profile.region;
  player.subRegion = profile.subRegion;
  player.age = profile.age.value_or(0);
  player.ageStatus = profile.ageStatus;
  player.gender = profile.gender;
  player.prefferedLanguage = profile.language;
  player.memberSince = profile.memberSince;
  player.serverTime = profile.utcServerTime;
  player.credits = profile.credits;
  player.coins = profile.coins;
  player.level = profile.level;
  player.experience = profile.experience;
  player.experienceRequiredThisLevel = profile.experienceRequiredThisLevel;
  player.experienceRequiredNextLevel = profile.experienceRequiredNextLevel;
  // The case of the name doesn't matter, and an unknown name counts as the lowest fallback,
  // `Hack`.
  player.tier = FindEnumIgnoringCase<Tier>(profile.tierName).value_or(Tier::Hack);
  player.countryClub = profile.countryClub;
  player.csCountryClubId = profile.csCountryClubId.value_or(0);
  player.currentBattleId = profile.countryClubBattleId;
  player.currentEventId = profile.countryClubEventId;
  player.hasSavedGame = profile.hasSavedGame;
  player.hasSavedMpGame = profile.hasSavedMpGame;
  player.hasActiveVelMoraGame = profile.hasVelMoraGame;
  player.mobileFteStatus = MobileFTEStatus(int(profile.mobileFteStatus.ToDouble()));
  player.fteCurrentStep = profile.fteCurrentStep;
  if (isLocalPlayer) {
    // These two values belong to the session rather than to a record, so the profile of a friend
    // or opponent must not overwrite them.
    ClientSession& session = ClientSession::Instance();
    session.friendReferralCount = profile.completedFriendReferralCount.value_or(0);
    session.activeShootoutId = profile.shootoutId;
  }
  // Raised last, so that listeners find the record and the session complete.
  player.PlayerUpdate();
}

void ClearUserData() {
  Settings::Remove("FirstTimeInMainMenu");
  Settings::SetInt("DisplaySavePrompt", 0);
}
// An absent club id is stored as 0, which therefore means no club.
bool InCountryClub() { return CurrentPlayer() && CurrentPlayer()->csCountryClubId > 0; }
bool ActiveCCEvent() { return CurrentPlayer() && !CurrentPlayer()->currentEventId.empty(); }

void AddPendingMessageId(const std::string& messageId, bool isUrgent) {
  auto& pending = ClientSession::Instance().pendingMessages;
  const bool isQueued =
      std::any_of(pending.begin(), pending.end(), [&](const MessageDef& one) { return one.messageId == messageId; });
  // A message that is already queued keeps its place, even when it is now added as urgent.
  if (messageId.empty() || isQueued) return;
  // The newest urgent message goes to the very front: with a and b waiting, urgent c and then
  // urgent d give d, c, a, b.
  pending.insert(isUrgent ? pending.begin() : pending.end(), {messageId, isUrgent});
}
}  // namespace PlayerLogic
