/*
 * Fills the confirmation screen and keeps its fee section current. `Init` shows the tournament,
 * its round and the opt-in, then calls `UpdatePlayer` once and again on each player update, so the
 * balance follows a credit purchase while the screen is open. A separate routine serves the two
 * links. The order in `Init` matters, because `UpdatePlayer` reads the record and the two flags
 * that are set before it.
 */
#include "tournaments/entry/TournamentConfirmationPanel.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/Format.h"
#include "state/player/Player.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "ui/links/ExternalLinkLogic.h"
#include "ui/look/ColorLogic.h"

using StringTable::GetExpandedString;

PANEL(CreateTournamentConfirmationPanel, TournamentConfirmationPanel, "Tournaments2021/TournamentConfirmationPanel",
      BaseWidth)

void TournamentConfirmationPanel::Init(const std::shared_ptr<Player>& player,
                                       const std::shared_ptr<TournamentDataExpanded>& tournament,
                                       const std::string& hiddenTournamentCode) {
  item = tournament;
  isHiddenTournament = !hiddenTournamentCode.empty();
  tournamentNameLabel->SetText(item->name);
  const std::string start = TournamentLogic::SetDate(item->startDate);  // shown alone if there is no end date
  dateLabel->SetText(item->endDate ? start + " - " + TournamentLogic::SetDate(item->endDate) : start);
  winnerLabel->SetText(GetExpandedString("TopScore"));
  buyCreditsButton->spendsOrDeletes = item->entryFee != 0;
  entryFeeCoinParent->SetActive(item->entryFee != 0);
  entryFeeLabel->SetText(item->entryFee != 0 ? ToText(item->entryFee, "N0") : ZuzuStrings::Free());
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(item->fileLocation + item->largePromoUrl), courseLogoTexture);

  // Rounds count from 1 and the list from 0, so round 2 is at place 1. Round 0 would give -1,
  // which `max` raises to 0 before the cast; a negative number would turn into a huge place.
  const std::size_t place = std::size_t(std::max(item->currentRound - 1, 0));
  // An empty list or a place past its end shows no round, and `beginsLater` stays false.
  if (place < item->rounds.size()) ShowRound(item->rounds[place]);
  ShowOptIn();
  UpdatePlayer(*player);
  player->onPlayerUpdate.Add(this, [this](Player& changed) { UpdatePlayer(changed); });
  StartRoutine(ListenToLinks());
}

void TournamentConfirmationPanel::ShowRound(const Round& round) {
  if (round.course) {
    Guid clubCourse;
    // A course code that parses as a GUID marks a club's course: the general title goes to the
    // course label and the course's own name to the club label.
    const bool isOfClub = StringHelper::GuidTryParse(round.course->code, clubCourse);
    courseNameLabel->SetText(isOfClub ? GetExpandedString("customCourse") : round.course->userFriendlyName);
    clubCourseLabel->SetText(round.course->userFriendlyName);
    clubCourseLabel->gameObject->SetActive(isOfClub);
  }
  beginsLater = round.startDate > DateTime::UtcNow();
  amountOfHolesLabel->SetText(LocalizationLogic::ConvertCourseModeToHoleString(round.courseMode));
  playTypeLabel->SetText(LocalizationLogic::TournamentRoundTypeToLocalizedString(round.playType));
}

// ---- Opt-in for the tournament's partner
void TournamentConfirmationPanel::ShowOptIn() {
  // The first decision with a type other than `None` wins and later ones are ignored. Without one,
  // the section is hidden.
  for (const OptInDecision& decision : item->optInDecisions) {
    if (!playerOptInDecision && decision.decisionType != PlayerOptInDecisionType::None) playerOptInDecision = decision;
  }
  optInSection->SetActive(playerOptInDecision.has_value());
  if (!playerOptInDecision) return;
  const bool isUsga = playerOptInDecision->decisionType == PlayerOptInDecisionType::USGAContact;
  const std::string partner = isUsga ? "USGA" : "DOdovTournament";
  optInTextLabel->SetText(GetExpandedString(partner + ".OptIn1"));
  optInHyerlinkLabel->SetText(
      Format(GetExpandedString(partner + ".OptIn2"), {GetExpandedString(partner + ".Hyperlink.PrivacyPolicy")}));
  // A player who hasn't decided yet starts with the toggle off.
  dOdovOptInToggle->Set(playerOptInDecision->userDecision.value_or(false));
}

// Works on a copy: the stored decision keeps its first value, and only the returned one carries
// the toggle's state.
std::optional<OptInDecision> TournamentConfirmationPanel::GetPlayerOptInDecision() const {
  auto decision = playerOptInDecision;
  if (decision) decision->userDecision = dOdovOptInToggle->Value();
  return decision;
}

Routine TournamentConfirmationPanel::ListenToLinks() {
  for (const auto clicks = ListenTo(privacyButton, tosButton);;) {
    co_await clicks;
    const bool isPrivacy = clicks->Pop() == privacyButton->gameObject;
    ExternalLinkLogic::OpenTargetedCommunitySite(isPrivacy ? "partner/privacy" : "partner/terms",
                                                 isPrivacy ? "partner/privacy" : "partner/terms");
  }
}

// ---- The fee
void TournamentConfirmationPanel::UpdatePlayer(const Player& player) {
  // With 300 credits and a fee of 500 the balance is -200, so the button offers to buy credits.
  // With no fee, `isShort` stays false.
  const std::int64_t balance = std::int64_t(player.credits) - item->entryFee;
  const bool isShort = item->entryFee != 0 && balance < 0;
  const std::string left = ToText(balance, "N0");
  balanceLabel->SetText(balance < 0 ? "(" + left + ")" : left);
  balanceLabel->SetColor(balance < 0 ? ColorLogic::Red : colors::Black);
  availableCreditsRowParent->SetActive(balance < 0);
  availableCreditsLabel->SetText(ToText(player.credits, "N0"));

  const bool isOnlyEntered = beginsLater || (isHiddenTournament && item->status == PlayerTournamentStatus::NotEntered);
  buyCreditsButtonContinueLabel->SetText(
      GetExpandedString(isOnlyEntered ? "TournamentConfirmationPanel.ENTERTOURNAMENT" : "CourseSelection.TeeOff"));
  // Exactly one of the two labels is visible, depending on whether the credits cover the fee.
  buyCreditsButtonContinueLabel->gameObject->SetActive(!isShort);
  buyCreditsButtonBuyLabel->gameObject->SetActive(isShort);
}

// Nothing in this class unlocks the buttons again, so call it only when the join really follows.
void TournamentConfirmationPanel::LockChoice() {
  buyCreditsButton->SetEnabled(false);
  cancelButton->gameObject->SetActive(false);
}
