#include "clubs/CCLogic.h"

#include "clubs/CCInvitation.h"
#include "core/config/MobileConfigRepository.h"
#include "net/transport/ClientSession.h"
#include "state/player/PlayerLogic.h"

namespace CCLogic {
bool IsClubAdministrator() {
  const auto player = PlayerLogic::CurrentPlayer();
  return player && (player->clubTitle == CountryClubTitle::Owner || player->clubTitle == CountryClubTitle::Director);
}

// Every visit to the menus brings the same list again.
static void Add(const CCInvitation& invitation) {
  auto& known = ClientSession::Instance().countryClubInvitations;
  const auto isSame = [&](const auto& one) { return one->inviteCode == invitation.inviteCode; };
  if (std::ranges::none_of(known, isSame)) known.push_back(std::make_shared<CCInvitation>(invitation));
}
void UpdateCCInvitations(const std::vector<CountryClubInvitation>& invitations) {
  for (const CountryClubInvitation& invitation : invitations) {
    const bool isRequest = invitation.type == CountryClubInvitation::Type::MemberRequest;
    if (isRequest ? IsClubAdministrator() : !invitation.isCancelled) Add(CCInvitation(invitation));
  }
  if (!ClientSession::Instance().countryClubInvitations.empty()) OnInvitationsAdded->Raise();
}
void HandleCCInvitationEvent(const CountryClubInvitationEvent& event) {
  if (event.isCancelled) return;
  Add(CCInvitation(event));
  OnInvitationsAdded->Raise();
}

bool TurfWarEnabled() { return MobileConfigRepository::Vars().settings.turfWarEnabled; }
const TurfWarData* FindTurfWarData() {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!TurfWarEnabled() || !player || player->turfWarState.empty()) return nullptr;
  const TurfWarData& contest = player->turfWarState.front();
  DateTime end;
  const bool isOver = ReadText(contest.turfWarEndDate, end) && DateTime::UtcNow() > end;
  return isOver ? nullptr : &contest;
}
TurfWarData::TurfWarState TurfWarState() {
  const TurfWarData* contest = FindTurfWarData();
  return contest ? contest->state : TurfWarData::TurfWarState::None;
}
bool canActivateTurfWar() {
  const TurfWarData* contest = FindTurfWarData();
  return contest && contest->ccEventState.empty() && contest->passesSpent >= contest->passesRequired &&
         contest->state == TurfWarData::TurfWarState::CallToArms;
}
}  // namespace CCLogic
