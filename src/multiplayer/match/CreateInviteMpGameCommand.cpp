#include "multiplayer/match/CreateInviteMpGameCommand.h"

#include "core/config/MobileConfigPlay.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/api/multiplayer/OpenGameRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"

using MPLobbyLogic::Config;
using HoleGroup = MpGameIdentifier::HoleGroup;

Ref<CreateInviteMpGameCommand> CreateInviteMpGameCommand::Create(BaseCommand* parent,
                                                                 const std::vector<std::string>& invitedUserIds) {
  const auto command = CreateAs<CreateInviteMpGameCommand>(parent);
  command->invitedUserIds = invitedUserIds;
  return command;
}

Routine CreateInviteMpGameCommand::RunInternal() {
  InvitationManager::onInviteEvents->Add(this, &CreateInviteMpGameCommand::OnInvitation);
  // The friend's invitation may have arrived while this player was still choosing.
  for (const auto& invitation : std::vector(ClientSession::Instance().invitations)) OnInvitation(invitation);
  if (!joinsOtherGame) co_await PlayOwnGame();
  if (joinsOtherGame && !IsPlayed()) result = Result::JoinInvitedGame;
}

Routine CreateInviteMpGameCommand::PlayOwnGame() {
  ShowVersusPanel();
  versusPanel->Init();
  ShowProgress(StringTable::GetExpandedString("waitingforfriendinvite"), {}, true);
  const std::string courseId = co_await ChooseCourse();
  if (courseId.empty()) co_return;
  ShowHeader("HeadToHead", true);

  const auto lobby = co_await OpenGame(courseId);
  // From now on the player is asked about invitations.
  InvitationManager::onInviteEvents->Remove(this, &CreateInviteMpGameCommand::OnInvitation);
  if (lobby.end == End::PlayGame) {
    ShowOpponent();
    HideProgress();
    result = Result::PlayGame;
    co_return;
  }
  co_await QuitGame({}, true);
  HideProgress();
  if (lobby.end == End::Failed && !HasGivenUp()) {
    const bool hasTimedOut = lobby.failureReason == MPAutoLobbyCommand::FailureReason::TimedOut;
    co_await ShowCancelReason(hasTimedOut ? "multiplayer.invite.TimedOut" : lobby.quitReason);
  }
}

RoutineOf<std::string> CreateInviteMpGameCommand::ChooseCourse() {
  const auto request = New<GetCourseListRequest>();
  if (!co_await Send(this, request, UntilGivenUp())) co_return {};
  const auto courses = MPLobbyLogic::GetValidCourseIds(request->response->courseData, holeGroup);
  co_return courses.empty() ? std::string() : MPLobbyLogic::GetRandomItem(courses);
}

RoutineOf<MatchCommand::Outcome> CreateInviteMpGameCommand::OpenGame(std::string courseId) {
  MpGameIdentifier game;
  game.gameType = Config().gameType;
  game.gameMode = Config().gameMode;
  game.courseId = courseId;
  game.holeGroup = holeGroup != HoleGroup::Any9
                       ? holeGroup
                       : MPLobbyLogic::GetRandomItem(std::vector{HoleGroup::Front9, HoleGroup::Back9});
  game.maxPlayers = 4;
  game.minTierDesired = Config().minTier;
  game.minTierPresent = PlayerLogic::CurrentPlayer()->tier;
  game.shotTimeout = Config().shotTimeout;
  game.swingDeviceType = SwingDeviceManager::swingDeviceMode();

  const auto request = New<OpenGameRequest>();
  request->name = game.EncodeNameString();
  request->hasModerator = true;
  request->minAS = 3;  // includes the server's own actor
  request->maxAS = 5;
  request->reservedSlots = 3;  // only invited players can join
  request->pool = RavorerGamePool::Jex;
  const auto meanwhile = LobbyEventQueue::Open();
  if (!co_await OpenRoom(request)) co_return Outcome();

  const OpenGameResponse& reply = *request->response;
  if (const auto opened = MpGameIdentifier::CreateFromNameString(reply.name)) {
    versusPanel->SetCourse(opened->courseId, opened->holeGroup);
  }
  const auto lobby =
      MPAutoLobbyCommand::Create(this, reply, invitedUserIds, double(Config().invitedPlay.inviteResponseTimeout));
  lobby->OnOpponentProfileLoaded.Add(&*versusPanel, &MPVersusPanel::OnPlayInvitedUser);
  lobby->OnPatienceChange.Add(&*versusPanel, &MPVersusPanel::SetTimeout);  // same countdown as on the friend's card
  const Outcome outcome = co_await RunLobby(lobby, std::make_shared<const EventList>(reply.events), meanwhile);
  versusPanel->SetTimeout(std::nullopt);
  co_return outcome;
}

// If two friends invite each other, one joins the other's game. Both clients decide by the user ids.
void CreateInviteMpGameCommand::OnInvitation(const std::shared_ptr<Invitation>& invitation) {
  const bool isFromFriend = invitation->type == Invitation::Type::Invite_Client &&
                            std::ranges::find(invitedUserIds, invitation->userId) != invitedUserIds.end();
  if (!isFromFriend || HasGivenUp() || IsPlayed()) return;
  if (!IsBefore(PlayerLogic::CurrentPlayer()->userId, invitation->userId)) return;
  *InvitationManager::activeInvitation = invitation;
  joinsOtherGame = true;
  GiveUp();
}

Routine CreateInviteMpGameCommand::ShowCancelReason(std::string reason) {
  if (reason.empty()) co_return;
  versusPanel->ShowCanceledInviteState(reason);
  const auto clicks = versusPanel->CreateClickListener();
  co_await Until([this, clicks = &*clicks] { return !clicks->IsEmpty() || HasGivenUp(); });
}
