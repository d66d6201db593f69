#include "social/invitations/InvitationManager.h"

#include <ranges>
#include <set>

#include "core/app/Globals.h"
#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "engine/data/Conversion.h"
#include "engine/files/Settings.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/api/multiplayer/QuitRequest.h"
#include "net/api/players/GetMiniProfileRequest.h"
#include "net/events/ReactTo.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/ServerError.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/world/CourseConfig.h"
#include "services/EventLogic.h"
#include "social/FriendsLogic.h"
#include "social/invitations/Invitation.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

namespace InvitationManager {
using InvitationPtr = std::shared_ptr<Invitation>;
static std::vector<InvitationPtr>& Listed() { return ClientSession::Instance().invitations; }
static void Announce(const InvitationPtr& invitation) { onInviteEvents->Raise(invitation); }

InvitationPtr GetInvitation(const std::string& actorSessionId) {
  const auto found =
      std::ranges::find_if(Listed(), [&](const auto& one) { return one->actorSessionId == actorSessionId; });
  return found == Listed().end() ? nullptr : *found;
}
InvitationPtr GetRematchInvitation() {
  const auto found = std::ranges::find_if(Listed(), &Invitation::isRematch);
  return found == Listed().end() ? nullptr : *found;
}
static bool IsFromPlayer(const InvitationPtr& one) {
  return one->playerData && (one->type == Invitation::Type::Invite_Client || one->isRematch);
}
int CountFromPlayers() { return int(std::ranges::count_if(Listed(), IsFromPlayer)); }
InvitationPtr GetLastFromPlayer() {
  const auto last = std::ranges::find_if(Listed() | std::views::reverse, IsFromPlayer);
  return last == Listed().rend() ? nullptr : *last;
}
void RemoveInvitation(const std::string& actorSessionId) {
  std::erase_if(Listed(), [&](const auto& one) { return one->actorSessionId == actorSessionId; });
}

static void EndAs(Invitation::Type type, const std::string& actorSessionId) {
  const InvitationPtr invitation = GetInvitation(actorSessionId);
  if (!invitation) return;
  invitation->type = type;
  RemoveInvitation(actorSessionId);
  Announce(invitation);
}
void OnInvitationAccepted(const std::string& actorSessionId) { EndAs(Invitation::Type::Accepted, actorSessionId); }

Routine SendQuitInviteRequest(Ref<BaseCommand> parent, std::string actorSessionId, std::string reason,
                              Quitting quitting) {
  const auto request = New<QuitRequest>(actorSessionId);
  request->reason = reason;
  if (!co_await Send(parent, request,
                     {.message = StringTable::GetString("webrequest.sendquit"),
                      .showProgress = quitting == Quitting::ByPlayer,
                      .showFailureMessage = quitting == Quitting::ByPlayer,
                      .shouldShowFailure = Except(ServerError::ActorSessionExpired)}) &&
      request->errorCode != ServerError::ActorSessionExpired)
    co_return;
  RemoveInvitation(actorSessionId);
  onInviteQuitReceived->Raise();
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());  // the server sends them only once
}

// ---- Whether this client can join
static bool HasKnownCourse(const Invitation& invitation) {
  const auto* course = CourseConfig::Instance().FindByCourseId(invitation.Value("CourseId"));
  return course && CourseConfig::Instance().IsTabletCourse(course->courseId);
}
static bool HasKnownType(Invitation& invitation) {
  // `GameType` values. Match play (3) with a stake needs a lobby.
  static const std::set<std::string> types{"1", "2", "8", "9"};
  const std::string type = invitation.Value("Type");
  if (type != "3") return types.contains(type);
  if (invitation.Value("challenge") == "0" || !invitation.UseAutoLobby()) return true;
  invitation.quitReason = "crossSupportNotSupported";
  return false;
}
bool CheckValidInvitation(Invitation& invitation) {
  if (!MobileConfigRepository::Vars().multiplayer.isEnabled) {
    invitation.quitReason = "error.text.noMultiplayer";
    return false;
  }
  const std::string holes = invitation.Value("NumOfHoles");
  if (invitation.IsVelmoraInvite()) {
    const auto& parameters = MobileConfigRepository::Vars().velMoraDriveRange.defaultGameParameters;
    return holes == "ANY" && parameters && invitation.Value("CourseId") == parameters->courseId &&
           !invitation.Value("VelmoraRoomId").empty();
  }
  static const std::set<std::string> groups{"front_9", "back_9", "full_18", "random_3"};
  return HasKnownCourse(invitation) && HasKnownType(invitation) && groups.contains(holes);
}
static bool IsForThisPlatform(const Invitation& invitation) {
  if (invitation.Has("MobileClient")) return invitation.Value("MobileClient") == "1";
  const auto modes = MobileConfigRepository::Vars().enabledGameModes.value_or(MobileConfig::EnabledGameModes());
  const std::map<std::string, bool> isEnabled{
      {"1", modes.strokePlayMP}, {"3", modes.matchplay}, {"8", modes.alternateShot}, {"9", modes.skins}};
  const std::string type = invitation.Value("Type");
  const auto found = isEnabled.find(type);
  std::int32_t number = 0;
  return found == isEnabled.end() ? ReadText(type, number) : found->second;
}
// Returns nullopt if the device can't be read, which matches no device mode.
static std::optional<SwingDeviceType> DeviceOf(const Invitation& invitation) {
  if (!invitation.Has("SWD")) return SwingDeviceType::None;
  std::int32_t device = 0;
  if (!ReadText(invitation.Value("SWD"), device) || device < 0 || device > UINT8_MAX) return std::nullopt;
  return SwingDeviceType(device);
}
static bool IsCancelledRematch(const Invitation& invitation) {
  const std::string cancelled = CancelledGameID();
  return invitation.isRematch && !cancelled.empty() &&
         MpGameIdentifier::CreateFromDataString(invitation.data).rematchGameID == cancelled;
}
static bool IsRoomOfferedAlready(const Invitation& invitation) {
  return invitation.IsVelmoraInvite() && std::ranges::any_of(Listed(), [&](const InvitationPtr& listed) {
           return listed->IsVelmoraInvite() && listed->Value("VelmoraRoomId") == invitation.Value("VelmoraRoomId");
         });
}
// The server may invite in a player's name.
static std::string InviterOf(const Invitation& invitation) {
  return invitation.userId.empty() ? MpGameIdentifier::CreateFromDataString(invitation.data).userId : invitation.userId;
}
static bool IsFromBlocked(const Invitation& invitation) { return FriendsLogic::IsPlayerBlocked(InviterOf(invitation)); }
static bool IsInItsGame(const Invitation& invitation) {
  const auto& game = ClientSession::Instance().activeGameSession;
  return game && !game->gameId.empty() && invitation.name.ends_with("_" + game->gameId);
}

class Keeper final : public Component {
 public:
  void Created() override { RavorerRequestHandler::Instance().onEventReceived.Add(this, &Keeper::OnEventReceived); }
  void Update() override;
  void Refuse(Invitation& invitation, std::string reason);  // quits the invitation without showing anything
  void RefuseAsCancelledRematch(Invitation& invitation);

 private:
  void OnEventReceived(const BaseEvent& event);
  void Receive(const InvitationPtr& invitation);
  void Add(const InvitationPtr& invitation);
  Routine UpdateInvitationProfiles();
  Routine Introduce(InvitationPtr invitation);
  Routine IntroduceLater(InvitationPtr invitation);
};

void Create() {
  if (!Globals()->FindInChildren<Keeper>()) AddService<Keeper>();
}

void Keeper::OnEventReceived(const BaseEvent& event) {
  ReactTo(
      event, "InvitationManager.OnEventReceived",
      [](const InvitationCanceledEvent& canceled) { EndAs(Invitation::Type::Canceled, canceled.actorSessionId); },
      [this](const InvitationEvent& invited) { Receive(std::make_shared<Invitation>(invited)); });
}

void Keeper::Receive(const InvitationPtr& invitation) {
  if (IsInItsGame(*invitation) || GetInvitation(invitation->actorSessionId)) return;
  const bool isForOthers = !invitation->userId.empty() && !IsForThisPlatform(*invitation);
  if (isForOthers) invitation->quitReason = "crossSupportNotSupported";
  if (isForOthers || !CheckValidInvitation(*invitation)) {
    invitation->type = Invitation::Type::Expired;
    Announce(invitation);
    return;
  }
  if (IsCancelledRematch(*invitation) || IsRoomOfferedAlready(*invitation)) {
    return RefuseAsCancelledRematch(*invitation);
  }
  if (DeviceOf(*invitation) != SwingDeviceManager::swingDeviceMode()) {
    return Refuse(*invitation, "crossSupportNotSupported");
  }
  Add(invitation);
}

void Keeper::Refuse(Invitation& invitation, std::string reason) {
  invitation.quitReason = std::move(reason);
  StartRoutine(SendQuitInviteRequest({}, invitation.actorSessionId, invitation.quitReason, Quitting::BehindThem));
}

void Keeper::RefuseAsCancelledRematch(Invitation& invitation) {
  Refuse(invitation, "RematchQuitReason");
  ClearCancelledGame();
}

void Keeper::Add(const InvitationPtr& invitation) {
  Listed().push_back(invitation);
  if (invitation->type == Invitation::Type::Invite_Server && !IsFromBlocked(*invitation)) Announce(invitation);
  if (invitation->IsVelmoraInvite()) {
    EventLogic::LogVelMoraEvent("VelmoraPrivateRequestReceived", "VelmoraPrivateRequest", {},
                                {{"Host", invitation->userId}});
  }
  StartRoutine(UpdateInvitationProfiles());
}

// Also retries inviters whose lookup failed earlier.
Routine Keeper::UpdateInvitationProfiles() {
  const std::vector<InvitationPtr> invitations = Listed();
  for (const InvitationPtr& invitation : invitations) {
    if (!invitation->playerData) co_await Introduce(invitation);
  }
}

// Announces a player's invitation once the inviter's profile is known.
Routine Keeper::Introduce(InvitationPtr invitation) {
  static constexpr std::string_view serverItself = "ZaraRU";
  const std::string userId = InviterOf(*invitation);
  if (userId.empty() || userId == serverItself || FriendsLogic::IsPlayerBlocked(userId)) co_return;
  if (const auto known = FriendsLogic::FindFriendData(userId); known && known->averageScore) {
    invitation->playerData = *known;
  } else {
    const auto request = New<GetMiniProfileRequest>(userId);
    if (!co_await Send(nullptr, request, inSilence)) {
      if (!IsRefused(*request)) StartRoutine(IntroduceLater(invitation));
      co_return;
    }
    if (invitation->playerData) co_return;  // already set by another lookup at the same time
    FriendData player;
    player.userId = invitation->userId = userId;
    player.username = invitation->username;
    player.averageScore = request->response->averageScore;
    player.countryCode = request->response->country;
    player.experienceLevel = request->response->experienceLevel;
    player.tier = request->response->tier;
    player.hallOfFame = request->response->hallOfFame;
    invitation->playerData = player;
  }
  if (GetInvitation(invitation->actorSessionId)) Announce(invitation);
}

// Retries after a connection failure, since the inviter is still waiting.
Routine Keeper::IntroduceLater(InvitationPtr invitation) {
  co_await RealSeconds(3);
  const bool isOpen = GetInvitation(invitation->actorSessionId) && invitation->type != Invitation::Type::Expired;
  if (isOpen && !invitation->playerData) co_await Introduce(invitation);
}

void Keeper::Update() {
  const SteadyTime now = SteadyNow();
  for (const InvitationPtr& invitation : std::vector(Listed())) {
    if (invitation->actorSessionId == RavorerRequestHandler::Instance().actorSessionId) {
      invitation->type = Invitation::Type::Accepted;  // the player is in that game
      RemoveInvitation(invitation->actorSessionId);
    } else if (invitation->type == Invitation::Type::Invite_Client && GameLogic::IsTraining()) {
      // Players can't leave the training for another game, so the inviter gets a refusal with a reason.
      invitation->type = Invitation::Type::Expired;
      Refuse(*invitation, "Invite.Reason3");
    } else if (invitation->type == Invitation::Type::Invite_Client && IsFromBlocked(*invitation)) {
      // The reason given doesn't reveal the block. Rematches stay open but hidden, since other players may want them.
      Refuse(*invitation, "Invite.Reason1");
      EndAs(Invitation::Type::Canceled, invitation->actorSessionId);
    } else if (invitation->type != Invitation::Type::Expired &&
               (now - invitation->timeStamp).TotalSeconds() >= Invitation::secondsOpen) {
      invitation->type = Invitation::Type::Expired;
      Announce(invitation);
    }
  }
}

// ---- Rematches
std::string CancelledGameID() { return Settings::Text(PlayerPrefsKey::CancelledRematchGameID); }
void ClearCancelledGame() { Settings::SetText(PlayerPrefsKey::CancelledRematchGameID, ""); }

void CancelRematch(const std::string& gameId) {
  if (const InvitationPtr rematch = GetRematchInvitation()) {
    Create();
    Globals()->FindInChildren<Keeper>()->RefuseAsCancelledRematch(*rematch);
  } else {
    Settings::SetText(PlayerPrefsKey::CancelledRematchGameID, gameId);
  }
}
}  // namespace InvitationManager
