/*
 * Fills the overview from a club's data and adapts it to the viewer: member, owner or visitor.
 * Init can run again on an open panel, for instance after a reload, since it sets each element
 * anew. The mark for pending requests is separate: it follows an event and not the club's data.
 */
#include "clubs/info/CCHomeInfoPanel.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "clubs/info/ClubMessage.h"
#include "clubs/levels/CountryClubBenefitsConfig.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateCCHomeInfoPanel, CCHomeInfoPanel, "CountryClubs/CCHomeInfoPanel", BaseWidth)

void CCHomeInfoPanel::Init(const CountryClubData& club) {
  // Being in some club isn't enough: a member of one club who looks at another is treated as a
  // visitor.
  const bool isInClub = CCLogic::IsInClub() && club.csClubId == CCLogic::GetClubId();
  SetInfo(club, isInClub);
  SetElementVisibility(isInClub, club.ownerName == PlayerLogic::CurrentPlayer()->username);
  ShowContest(club);
}

// A clash puts the turf war on hold, unless the turf war is already active.
void CCHomeInfoPanel::ShowContest(const CountryClubData& club) {
  const auto& turfWars = PlayerLogic::CurrentPlayer()->turfWarState;
  // Only the first entry counts. The check for an empty list must come first, as front() needs an
  // element.
  const bool isClashOn = !turfWars.empty() && !turfWars.front().ccEventState.empty();
  if (isClashOn && CCLogic::TurfWarState() != TurfWarData::TurfWarState::Active) {
    eventButtons->ShowClash(club);
  } else {
    eventButtons->ShowTurfWar();
  }
}

void CCHomeInfoPanel::Created() {
  CCLogic::OnInvitationsAdded->Add(this, &CCHomeInfoPanel::ShowRequests);
  // The event only reports later additions, so the present count is shown once here.
  ShowRequests();
}

Ref<ClickListener> CCHomeInfoPanel::CreateClickListener() const {
  // Each button listed here needs a matching check in CCHomeInfoCommand::HandleClick, otherwise
  // its clicks do nothing.
  return ListenTo(clubRequestsButton, eventButtons->turfWarsButton->button, eventButtons->clashButton->activeButton,
                  eventButtons->clashButton->noActiveEventButton, tournamentsButton, searchButton, forumButton,
                  levelButton, customBuilderButton, superPassesButton);
}

void CCHomeInfoPanel::SetInfo(const CountryClubData& club, bool isInClub) {
  card->Init(club);
  levelGauge->Init(club);
  // Formatted before the test for emptiness, so a message made up only of removed tags hides its
  // box as well.
  const std::string message = FormatClubMessage(isInClub ? club.message : club.recruitmentMessage);
  clubMessageLabel->SetText(message);
  clubMessageParent->SetActive(!message.empty());
  courseBuilderLabel->SetText(ToText(club.courseBuilderCount));
  // The club's bonus comes on top of the level's passes: 3 for the level and a bonus of 2 show 5.
  const int superPasses = club.bonusSuperPassCount + CountryClubBenefitsConfig::SuperPassesOf(club.experienceLevel);
  superPassesLabel->SetText(ToText(std::max(superPasses, 0)));  // can be negative if the level table failed to load
}

void CCHomeInfoPanel::SetElementVisibility(bool isInClub, bool isOwner) {
  clubRequestsButton->gameObject->SetActive(isOwner);
  eventButtons->gameObject->SetActive(isInClub);
  for (const auto* button : {&tournamentsButton, &searchButton, &forumButton}) {
    (*button)->gameObject->SetActive(isInClub);
  }
  // Unlike the buttons above, this one stays visible to visitors and is only disabled.
  customBuilderButton->SetEnabled(isInClub);
}

void CCHomeInfoPanel::ShowRequests() { clubRequestsBlipParent->SetActive(CCLogic::CCInvitationsCount() > 0); }
