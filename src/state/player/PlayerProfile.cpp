/*
 * Turns a profile reply into the state of a `Player`. `HandleGetProfile` accepts replies for the
 * session's own user, updates the active player in place or creates it, and then applies the
 * unsent option changes on top. `UpdatePlayerWithProfile` does the copying: one assignment covers
 * the shared `PlayerProfile` part, and the static Copy functions convert the other fields. Values
 * that the server may not know are remembered before that assignment and put back after it, so the
 * order of the steps matters. A turf war status reply shares its copying code with the profile.
 */
#include "clubs/CCLogic.h"
#include "core/strings/LocalizationLogic.h"
#include "engine/data/Text.h"
#include "net/api/clubs/TurfWarStatusRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "options/ServerOptions.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/PowerUpLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "state/options/OptionsLogic.h"
#include "state/player/BalanceMark.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/UnsavedLook.h"
#include "state/session/SessionLogic.h"
#include "state/session/SessionMessages.h"
#include "tutorial/state/FTELogic.h"

namespace PlayerLogic {
// Enum names can't contain spaces, so "A B" is looked up as "AB". The name is passed by value
// because the erasing changes it.
std::optional<Tier> TierNameToTierEnum(std::string name) {
  std::erase(name, ' ');
  return FindEnum<Tier>(name);
}

// An unknown tier or flag must not make the whole profile fail, so the old value is kept.
static void ReadTier(const std::string& name, Tier& tier) {
  // A blank name keeps the old tier without a warning, unlike an unknown one.
  if (Trim(name).empty()) return;
  if (const auto known = TierNameToTierEnum(name)) {
    tier = *known;
  } else {
    Log(LogLevel::Warning, "The profile names an unknown tier: " + name);
  }
}
// The comparison is exact: "TRUE" matches neither list, so it logs a warning and the flag keeps
// its value. Empty text also keeps the value, but silently.
static void ReadServerFlag(const std::string& text, bool& flag) {
  if (text == "True" || text == "true" || text == "1") {
    flag = true;
  } else if (text == "False" || text == "false" || text == "0") {
    flag = false;
  } else if (!text.empty()) {
    Log(LogLevel::Warning, "The profile has a flag that is neither true nor false: " + text);
  }
}

static void CopyPersonalData(Player& player, const GetProfileResponse& profile) {
  player.age = profile.age.value_or(0);
  player.prefferedLanguage = profile.language;
  player.lastLoginTime = profile.utcOldLastLogin.value_or(DateTime());
  player.serverTime = profile.utcServerTime;
  // Forms a pair with `serverTime`. `ServerNow` adds the steady time that has passed since this
  // moment, so one must not be updated without the other.
  player.serverTimeAt = SteadyNow();
  player.badgesDescriptors = profile.playerBadges;
  // A reply without a model keeps the present looks.
  if (profile.playerModel) player.playerModel = *profile.playerModel;
  ReadServerFlag(profile.hasUserExceededDailyUploadLimit, player.hasUserExceededDailyUploadLimit);
  player.playerAppearanceGear = profile.playerGearAppearance;
}

static void CopyProgress(Player& player, const GetProfileResponse& profile) {
  player.lastLevelUpBundleBought = profile.lastLevelUpBundleLevel;
  ReadTier(profile.tierName, player.tier);
  ReadTier(profile.coinTierName, player.coinTier);
  // A date of 1970 stands for "never", which is 0 in Unix milliseconds.
  player.hasCompletedGame = profile.lastGameFinishedDate.ToUnixMilliseconds() != 0;
  player.mobileFteStatus = MobileFTEStatus(int(profile.mobileFteStatus.ToDouble()));
  player.fteCoinComplete = profile.coinFteComplete;
  player.remotePlayerProgression = profile.mobileProgression.value_or(0);
}

static void CopyPossessions(Player& player, const GetProfileResponse& profile) {
  // The reply gives waiting times in seconds, which become dates on the device's clock here. At
  // 10:00, a wait of 3600 seconds is stored as 11:00. All three dates start from the same `now`.
  const DateTime now = DateTime::UtcNow();
  player.newSpinnerDate = now + TimeSpan::FromSeconds(profile.secondsUntilNextDailySpin);
  player.newScratcherDate = now + TimeSpan::FromSeconds(profile.secondsUntilNextDailyScratcher);
  player.secondsUntilNewPass = profile.secondsUntilNewPass.value_or(player.secondsUntilNewPass);
  player.newPassTime = now + TimeSpan::FromSeconds(player.secondsUntilNewPass);
  player.hasPremierMembership = profile.hasPremierMembership == 1;
  player.ownsCourseNotebook = profile.ownsCourseNotebook == 1;
  player.hasGreenFeeTicket = profile.hasGreenFee;
  player.hasActiveVelMoraGame = profile.hasVelMoraGame;
}

static void CopyClubAndEvents(Player& player, const GetProfileResponse& profile) {
  player.csCountryClubId = profile.csCountryClubId.value_or(0);
  player.currentBattleId = profile.countryClubBattleId;
  player.currentEventId = profile.countryClubEventId;
  player.ccEventSeasonStats = profile.ccEventSeasonStats;
  player.currentWeeklyDivision = profile.division;
  player.currentDivisionGroup = profile.group;
  player.weeklyCoinEarnings = profile.coinsEarned;
  player.softCurrencyMessage = profile.newSoftCurrencyMessage;
  // The message itself is replaced even by an absent one, but the previous division changes only
  // when a message names it.
  if (const auto& message = profile.newSoftCurrencyMessage; message && message->previousDivision) {
    player.previousWeeklyDivision = *message->previousDivision;
  }
  player.localAdViewCount = profile.videoAdsWatchCount;
}

// The parts of a turf war that screens always show. The spent passes only matter during a call to arms.
static auto StageOfTurfWar() {
  const TurfWarData* war = CCLogic::FindTurfWarData();
  const bool isCalling = war && war->state == TurfWarData::TurfWarState::CallToArms;
  // Outside a call to arms the passes count as 0, so spending them doesn't make two stages differ.
  // During one, going from 3 to 4 spent passes does.
  return std::tuple(CCLogic::TurfWarState(), isCalling ? war->passesSpent : 0, CCLogic::canActivateTurfWar());
}
// `Reply` is either of the two replies with turf war data. Their common members have the same names.
template <class Reply>
static void CopyTurfWar(Player& player, const Reply& reply, const std::vector<TurfWarData>& lastMatch,
                        const std::vector<TurfWarActiveLeaderBoard>& lastLeaderboard) {
  // Must be taken before the fields below are overwritten, because the comparison at the end
  // decides whether listeners are told.
  const auto before = StageOfTurfWar();
  player.turfWarState = reply.turfWarState;
  player.turfWarLastMatchState = lastMatch;
  player.turfWarLeaderboards = reply.turfWarLeaderboard;
  player.turfWarLastMatchLeaderboards = lastLeaderboard;
  player.turfWarHistory = reply.turfWarHistory;
  player.turfWarSeasonStats = reply.turfWarSeasonStats;
  player.ccEventSeasonStats = reply.ccEventSeasonStats;
  // The event carries the first war in the list, so an empty list raises nothing even if the stage
  // has changed.
  if (StageOfTurfWar() != before && !player.turfWarState.empty()) {
    OnTurfWarStateChange->Raise(player.turfWarState.front());
  }
}
void HandleTurfWarStatusRequest(const TurfWarStatusRequest& request) {
  const auto player = CurrentPlayer();
  const auto& status = *request.response;
  // The last match's data is passed separately because the two replies name those members
  // differently.
  if (player) CopyTurfWar(*player, status, status.turfWarLastMatchResults, status.turfWarLeaderboardLastMatch);
}

// The options for automatic use. They are sent only when their screen closes, so the server may have outdated values.
static auto AutomaticUses(PlayerProfile& player) {
  // `std::tie` makes a tuple of references, so the result can be read and also assigned to.
  // Assigning one such tuple to another copies the four options between the profiles.
  return std::tie(player.autoActivateSponsorship, player.autoAllowSponsorshipFund, player.autoActivateCCPass,
                  player.autoAllowCCPassFund);
}

// New players get a first sponsor that the server doesn't know. It stays until the match that it was chosen for is
// over.
static std::string FindToursSponsor(const Player& player) {
  // An end date shows that the server knows the sponsorship, so there is nothing to preserve.
  return player.utcActiveSponsorshipEnd ? "" : player.activeSponsorCode;
}
static void KeepToursSponsor(Player& player, const std::string& code) {
  // Lost means that there was a code before and the profile brought none. If the profile names
  // another sponsor, that one wins.
  const bool isLost = !code.empty() && player.activeSponsorCode.empty();
  if (isLost && FTELogic::IsReadyForSecondBotGame()) player.activeSponsorCode = code;
}

// Sets the initial view. Later, the wardrobe decides which of the two outfits is shown.
static void ChooseView(Player& player) {
  player.viewState =
      player.apparelAppearanceEnabled ? Player::ApparelViewState::Appearance : Player::ApparelViewState::Stats;
}

// The request must already hold its response. For players other than the local one, the function
// stops before the parts that belong to this device's session.
void UpdatePlayerWithProfile(Player& player, const GetProfileRequest& request, bool isLocalPlayer) {
  const GetProfileResponse& profile = *request.response;
  // The sponsor fields are in the shared part, so they have to be read before the assignment below
  // replaces them.
  const std::string toursSponsor = FindToursSponsor(player);
  // An empty user id marks a newly created player, which has no local choices worth keeping.
  const bool isKnown = isLocalPlayer && !player.userId.empty(), hadLooks = player.apparelAppearanceEnabled;
  PlayerProfile before;
  // `before` merely stores the four options while the assignment overwrites them.
  AutomaticUses(before) = AutomaticUses(player);
  // Only the base part is assigned. Members that `Player` adds, such as `viewState`, keep their
  // values.
  static_cast<PlayerProfile&>(player) = profile;
  if (isKnown) AutomaticUses(player) = AutomaticUses(before);
  // A refresh leaves the chosen view alone unless the unlocking of appearance apparel has changed.
  if (!isKnown || player.apparelAppearanceEnabled != hadLooks) ChooseView(player);
  CopyPersonalData(player, profile);
  // Has to follow the copying, which would overwrite the restored look, and precede the fitting of
  // clothes to the figure.
  if (isLocalPlayer) UnsavedLook::RestoreTo(player);
  // The figure and its clothes are saved by separate requests, so the clothes may not fit yet.
  GearLogic::FitClothes(player);
  CopyProgress(player, profile);
  CopyPossessions(player, profile);
  if (isLocalPlayer) BalanceMark::NoteProfile();
  CopyClubAndEvents(player, profile);
  // The item lists are replaced only if the request asked for them, so a profile without inventory
  // doesn't empty them.
  if (request.includeInventory) {
    player.clubItems = ClubLogic::CreateClubItems(profile.clubItems);
    player.ballSetItems = BallSetLogic::CreateBallSetItems(profile.ballItems);
    player.powerUpItems = PowerUpLogic::CreatePowerUpItems(profile.powerUpItems);
    PurchaseFlowLogic::UpdateRentalDiscounts(profile.rentalPurchaseDiscountPercent,
                                             profile.rentalPurchaseDiscountSeconds);
  }
  if (!isLocalPlayer) return;

  // Comes before the sponsor block below, so that a restored code gets its definition too.
  KeepToursSponsor(player, toursSponsor);
  CopyTurfWar(player, profile, profile.turfWarStateLastMatch, profile.turfWarLastMatchLeaderboard);
  if (!player.activeSponsorCode.empty()) {
    player.activeSponsorDef = SponsorLogic::FindSponsorDef(player.activeSponsorCode);
    SponsorLogic::SetLastActiveSponsorCode(player.activeSponsorCode);  // It may have been chosen on another device.
  }
  SessionLogic::HandleGetProfileRequestUpdate(profile);
  player.PlayerUpdate();
  // Personal and global items are shown as one number: 2 and 3 give 5. A missing count is 0.
  ItemInboxRepositoryManager::UpdateCount(
      player.userId, profile.itemInboxItemCount.value_or(0) + profile.itemInboxGlobalItemCount.value_or(0));
  ClientSession& session = ClientSession::Instance();
  session.activeShootoutId = profile.shootoutId;
  session.activeTieredSpenderId = profile.tieredSpenderEventId;
}

// The new player's user id is empty, so the update treats it as unknown: the server's automatic
// options apply and the initial view is chosen.
std::shared_ptr<Player> CreatePlayerFromProfile(const GetProfileRequest& request, bool isLocalPlayer) {
  auto player = std::make_shared<Player>();
  UpdatePlayerWithProfile(*player, request, isLocalPlayer);
  return player;
}

void HandleGetProfile(const GetProfileRequest& request) {
  ClientSession& session = ClientSession::Instance();
  // The session may have moved on to another user since the request was sent.
  if (request.userId != session.userId) return;
  if (session.activePlayer) {
    // The same object is updated, so code that shares the pointer sees the new values.
    UpdatePlayerWithProfile(*session.activePlayer, request, true);
  } else {
    session.activePlayer = CreatePlayerFromProfile(request, true);
    // The server's values apply, since the device may have another player's settings.
    OptionsLogic::Options().doraVezEnabled.Set(session.activePlayer->countDoraVezShots);
    OptionsLogic::Options().ruvizuDidEnabled.Set(session.activePlayer->countRuvizuDidPutts);
    // Must run before the unsent changes are applied below, or the outdated ones would be applied
    // as well.
    ServerOptions::DropOutdatedChanges();
  }
  // The profile has just overwritten the player's options, so changes that haven't reached the
  // server are applied again, for new and existing players alike.
  ServerOptions::ApplyUnsentChanges();
  LocalizationLogic::SwitchTo(session.activePlayer->prefferedLanguage);
}

void QueueMessages(const GetProfileRequest& request) {
  if (request.userId != ClientSession::Instance().userId) return;
  const GetProfileResponse& profile = *request.response;
  AddPendingMessageId(profile.messageId, false);
  SessionLogic::AddNewLevelMessages(profile.newLevelMessages);
  SessionLogic::AddNewTierMessages(profile.newTierMessages);
  SessionLogic::AddNewCountryClubLevelMessages(profile.newCountryClubLevelMessages);
  SessionLogic::AddNewGiftMessages(profile.giftMessage);
}
}  // namespace PlayerLogic
