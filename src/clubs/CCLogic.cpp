/*
 * Answers questions about the signed-in player's club from the current player's record, and keeps
 * the session's list of invitations. Loaded lists and live events both pass through Add(), which
 * refuses a code that is already listed, and changes are announced through OnInvitationsAdded. The
 * turf war functions mostly build on FindTurfWarData(), which hides a war that is switched off,
 * absent or over. The last functions supply hole choices and pictures for tournaments from the
 * course configuration.
 */
#include "clubs/CCLogic.h"

#include "clubs/CCInvitation.h"
#include "core/config/MobileConfigRepository.h"
#include "net/transport/ClientSession.h"
#include "play/world/CourseConfig.h"
#include "state/game/session/StrokePlayType.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

namespace CCLogic {
std::int32_t GetClubId() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player ? player->csCountryClubId : 0;
}
bool IsInClub() { return GetClubId() != 0; }
bool IsMemberOfClubWithClubId(std::int32_t csClubId) { return GetClubId() == csClubId; }
// CurrentPlayer() can be dereferenced here because IsInClub() is false without a player.
std::string GetClubPublicName() { return IsInClub() ? PlayerLogic::CurrentPlayer()->countryClub : ""; }
std::map<std::string, std::string> GetEventClubData() {
  return {{"ClubId", ToText(GetClubId())}, {"ClubName", GetClubPublicName()}};
}
// Levels up to 4 give Tier1, 5 to 9 give Tier2, and 10 or more give Tier3.
std::string GetClubTier(int clubLevel) { return clubLevel < 5 ? "Tier1" : clubLevel < 10 ? "Tier2" : "Tier3"; }

// ---- Rights
bool IsClubAdministrator() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player && (player->clubTitle == CountryClubTitle::Owner || player->clubTitle == CountryClubTitle::Director);
}
// The club test comes first, so permissions held by the session count only while the player is in
// a club.
bool CanInvitePlayers() { return IsInClub() && SessionLogic::HasClubPermissions("Invite"); }
bool CanUpdateMessage() { return IsInClub() && SessionLogic::HasClubPermissions("Message"); }

// ---- Invitations
static auto& Invitations() { return ClientSession::Instance().countryClubInvitations; }
// Compares the inviteCode of each entry and returns end() if none matches, which callers must
// check before using the result.
static auto FindInvitation(const Guid& code) {
  return std::ranges::find(Invitations(), code, [](const auto& one) { return one->inviteCode; });
}

// Removes requests to join the club that the player has left.
void ForgetMemberRequests() {
  std::erase_if(Invitations(), [](const auto& one) { return one->type == CCInvitation::Type::MemberRequest; });
  // Raised even if no request was removed, so listeners must cope with an unchanged list.
  OnInvitationsAdded->Raise();
}

int CCInvitationsCount() { return int(Invitations().size()); }

// Each visit to the menus loads the same list again.
static void Add(const CCInvitation& invitation) {
  // The first entry with a code wins: a later one with the same code is dropped and doesn't update
  // the stored entry.
  const bool isKnown = FindInvitation(invitation.inviteCode) != Invitations().end();
  if (!isKnown) Invitations().push_back(std::make_shared<CCInvitation>(invitation));
}
void UpdateCCInvitations(const std::vector<CountryClubInvitation>& invitations) {
  for (const CountryClubInvitation& invitation : invitations) {
    const bool isRequest = invitation.type == CountryClubInvitation::Type::MemberRequest;
    // Requests to join are kept only for an owner or director. Invitations to the player are kept
    // unless they are cancelled.
    if (isRequest ? IsClubAdministrator() : !invitation.isCancelled) Add(CCInvitation(invitation));
  }
  // Entries that the loaded list lacks stay in place, since this function only adds. The event
  // depends on the list having entries, not on new ones having come.
  if (!Invitations().empty()) OnInvitationsAdded->Raise();
}
void HandleCCInvitationEvent(const CountryClubInvitationEvent& event) {
  // A cancellation carries the code of the earlier invitation, so it removes that entry instead of
  // adding one.
  if (event.isCancelled) return RemoveCCInvite(event.invitationCode);
  Add(CCInvitation(event));
  OnInvitationsAdded->Raise();
}
void RemoveCCInvite(const Guid& inviteCode) {
  const auto found = FindInvitation(inviteCode);
  // An unknown code is ignored without raising the event, so cancelling twice does no harm.
  if (found == Invitations().end()) return;
  Invitations().erase(found);
  OnInvitationsAdded->Raise();
}

// ---- Turf war
bool TurfWarEnabled() { return MobileConfigRepository::Vars().settings.turfWarEnabled; }
// Looks only at the first contest. The pointer leads into the player's own record, so use it at
// once and don't keep it across a change of the player's data.
const TurfWarData* FindTurfWarData() {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!TurfWarEnabled() || !player || player->turfWarState.empty()) return nullptr;
  const TurfWarData& contest = player->turfWarState.front();
  DateTime end;
  // An end date that can't be read counts as not over, so the contest is still returned.
  const bool isOver = ReadText(contest.turfWarEndDate, end) && DateTime::UtcNow() > end;
  return isOver ? nullptr : &contest;
}
TurfWarData::TurfWarState TurfWarState() {
  const TurfWarData* contest = FindTurfWarData();
  return contest ? contest->state : TurfWarData::TurfWarState::None;
}
bool canActivateTurfWar() {
  const TurfWarData* contest = FindTurfWarData();
  // Spending exactly the required passes is enough: with 10 required, 9 fails and 10 passes. A
  // contest that already has an event state can't be activated again.
  return contest && contest->ccEventState.empty() && contest->passesSpent >= contest->passesRequired &&
         contest->state == TurfWarData::TurfWarState::CallToArms;
}
bool hasActiveClashAndTurfState() {
  const TurfWarData* contest = FindTurfWarData();
  return contest && !contest->ccEventState.empty();
}
// Doesn't use FindTurfWarData(), so the last match can be found even when no current war is left.
bool hasLastMatchTurfWarData() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return TurfWarEnabled() && player && !player->turfWarLastMatchState.empty();
}

// ---- Tournaments
int CustomPurse(const std::string& typed) { return FromText<std::int32_t>(typed).value_or(0); }

std::vector<StrokePlayType> AvailableStrokePlayTypesForTournaments() {
  std::vector<StrokePlayType> types;
  // Starts from the enumeration's own table, so a new member is offered by default. Only Random3
  // is taken out.
  for (const EnumMember& member : TableOf<StrokePlayType>().members) types.push_back(StrokePlayType(member.value));
  std::erase(types, StrokePlayType::Random3);
  return types;
}
std::string StrokePlayImageUrl(const std::string& courseId, StrokePlayType holes) {
  const auto* course = CourseConfig::Instance().FindByCourseId(courseId);
  if (!course) return {};
  const CourseConfig::StrokePlay& groups = course->strokePlay;
  // Stands in for hole choices without a picture group, so that they end in the same empty text as
  // a course that lacks the group.
  const std::optional<CourseConfig::HoleGroup> none;
  const auto& group = holes == StrokePlayType::Front9   ? groups.front9
                      : holes == StrokePlayType::Back9  ? groups.back9
                      : holes == StrokePlayType::Full18 ? groups.full18
                                                        : none;
  return group ? group->image : "";
}
std::string SkillChallengeImageUrl(std::size_t index, const std::string& courseId) {
  const auto* course = CourseConfig::Instance().FindByCourseId(courseId);
  // The index is checked against the course's challenges, so an unknown course or an index past
  // the end gives an empty text.
  return course && index < course->challenges.size() ? course->challenges[index].image : "";
}
}  // namespace CCLogic
