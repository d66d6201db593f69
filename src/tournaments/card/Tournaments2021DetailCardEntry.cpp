#include "tournaments/card/Tournaments2021DetailCardEntry.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "options/language/CountryConfig.h"
#include "play/texts/PanelLogicPlay.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/boards/TournamentStanding.h"
#include "tournaments/entry/EntryQuestions.h"
#include "tournaments/lists/TournamentFacts.h"
#include "ui/tweens/PlayTweenHelper.h"

using StringTable::GetExpandedString;
using Reason = PlayerTournamentStatusReason;
using Status = PlayerTournamentStatus;

// Of a round, or of a whole ready-go tournament.
struct Tournaments2021DetailCardEntry::RoundConditions {
  const std::optional<CourseOffer>& course;
  const Decimal& greenSpeed;
  WindSpeed wind;
};

static int NumberOfHoles(CourseMode mode) {  // 0: unknown
  switch (mode) {
    case CourseMode::Front:
    case CourseMode::Back: return 9;
    case CourseMode::Full: return 18;
    case CourseMode::Random: return 3;
    case CourseMode::Hole: return 1;
    default: return 0;
  }
}

static std::string RoundsLine(std::size_t count, CourseMode mode) {
  const int holes = NumberOfHoles(mode);
  return Format(GetExpandedString(count > 1 ? "Tournaments.Details.Rounds" : "Tournaments.Details.Round"), {count}) +
         ", " + (holes ? GetExpandedString(ToText(holes) + "Holes") : "");
}

static std::string DayOf(const std::optional<DateTime>& date) {
  const bool isKnown = date && date->Year() >= 1901 && date->Year() < 9000;
  return isKnown ? DateTimeHelper::MonthAndDay(date->ToLocal()) : GetExpandedString("TBD");
}

void Tournaments2021DetailCardEntry::Init(std::shared_ptr<BaseTournamentData> shown) {
  tournament = std::move(shown);
  readyGo = TournamentFacts::AsReadyGo(*tournament);
  expanded = dynamic_cast<const TournamentDataExpanded*>(&*tournament);
  ShowFacts();
  ShowPlayButton();
  CreateRoundTabs();
  ShowCountries();
  ShowLeaderboard();
  if (const auto details = TournamentLogic::GetTournamentDetails(tournament->id))
    prizeManager->Init(TournamentLogic::CalendarType(*tournament), *details);

  for (Toggle* tab : {&*overviewTab, &*detailsTab, &*prizesTab}) {
    tab->onChange.Add(this, [this](Toggle* changed) {
      if (changed->Value()) ShowSection(changed);
    });
  }
  ShowSection(overviewTab);
  PlayTweenHelper::PlayTweenGroup(fadeTween, 300, true);
}

Routine Tournaments2021DetailCardEntry::FadeOutData() {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(fadeTween, -300);
}

Ref<ClickListener> Tournaments2021DetailCardEntry::CreateClickListener() const {
  return ListenTo(playRoundButton, payoutRulesButton, tournamentRulesButton, leaderboardButton, detailsButton,
                  closeButton);
}

void Tournaments2021DetailCardEntry::ShowSection(const Toggle* tab) {
  const std::pair<Toggle*, GameObject*> sections[] = {
      {overviewTab, overviewParent}, {detailsTab, detailsParent}, {prizesTab, prizesParent}};
  for (const auto& [other, section] : sections) {
    other->Set(other == tab, Toggle::Notify::No);  // needed because the template's own tabs share the toggle group
    section->SetActive(other == tab);
  }
}

// ---- Overview
void Tournaments2021DetailCardEntry::ShowFacts() {
  tournamentName->SetText(tournament->name);
  const bool canEnterNow =
      tournament->reason == Reason::NotEnteredStarted && *EntryQuestions::answeredFor == tournament->id;
  description->SetText((canEnterNow ? GetExpandedString("tournamentOpenNow") + "\n\n" : "") + tournament->description);
  endsOnParent->SetActive(TournamentFacts::IsFieldComplete(*tournament));
  endsOn->SetText(DayOf(tournament->endDate));
  entryFee->SetText(TournamentFacts::EntryFee(*tournament));
  entryFeeCoin->SetActive(tournament->entryFee != 0);
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(tournament->fileLocation + tournament->largePromoUrl), image);

  playersParent->SetActive(readyGo);
  scoresParent->SetActive(readyGo);
  if (readyGo) {
    totalPurse->SetText(ToText(readyGo->purse, "N0"));
    playersEntered->SetText(ToText(readyGo->currentPlayers) + "/" + ToText(readyGo->maxPlayers));
    scoresPosted->SetText(ToText(readyGo->scoresPosted));
  } else {
    totalPurse->SetText(
        ToText(expanded && expanded->totalPurse ? expanded->totalPurse->purse.WholePartOf(1) : 0, "N0"));
  }
  purseMark->SetActive(TournamentFacts::Purse(*tournament).value_or(0) > 0);
  const Round* round = TournamentFacts::CurrentRound(*tournament);
  const CourseMode mode = readyGo ? readyGo->courseMode : round ? round->courseMode : CourseMode::Full;
  rounds->SetText(RoundsLine(TournamentFacts::Rounds(*tournament).size(), mode));

  icons->Init(*tournament);
  iconLockParent->SetActive(tournament->isPrivateTournament);
  detailsButton->gameObject->SetActive(!GetSetOfTheWeekId(TournamentFacts::Rounds(*tournament)).empty());
}

void Tournaments2021DetailCardEntry::ShowCountries() {
  const auto details = TournamentLogic::GetTournamentDetails(tournament->id);
  const std::vector<std::string> codes = details ? details->eligibleCountries : std::vector<std::string>();
  const bool showsFlags = !codes.empty() && codes.size() <= countryFlagImages.size();
  countryFlagsParent->SetActive(showsFlags);
  avaliableCountriesLabel->gameObject->SetActive(!showsFlags);
  const auto& all = CountryConfig::Instance().countries;
  const bool isOpenToAll = !all.empty() && all.size() == codes.size();
  avaliableCountriesLabel->SetText(GetExpandedString(isOpenToAll ? "tournamentAllCountries" : "tournamentMost"));
  for (std::size_t i = 0; i < countryFlagImages.size(); ++i) {
    countryFlagImages[i]->gameObject->SetActive(i < codes.size());
    if (showsFlags && i < codes.size())
      ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(codes[i] + ".png"), countryFlagImages[i]);
  }
}

// ---- The play button
void Tournaments2021DetailCardEntry::DisablePlayButton(const std::string& text) {
  playButtonLabel->SetText(text);
  playRoundButton->SetEnabled(false);
}

bool Tournaments2021DetailCardEntry::ShouldBeOpen() const { return nextLook && *nextLook <= DateTime::UtcNow(); }

void Tournaments2021DetailCardEntry::ShowPlayButton() {
  nextLook.reset();
  playRoundButton->gameObject->SetActive(true);
  playRoundButton->SetEnabled(true);
  const bool hasEntered = readyGo ? readyGo->isPlayerEntered : expanded && expanded->isPlayerEntered;
  const std::int32_t round = expanded ? expanded->currentRound : 0;
  playButtonTimerParent->SetActive(false);
  tierRequirementParent->SetActive(false);
  if (!hasEntered) {
    playButtonLabel->SetText(GetExpandedString("TournamentConfirmationPanel.ENTERTOURNAMENT"));
  } else if (readyGo) {
    playButtonLabel->SetText(GetExpandedString("Tournaments.Details.PlayRoundNumberless"));
  } else if (round < 1) {
    DisablePlayButton(GetExpandedString("Tournaments.Details.NextRound"));
  } else {
    playButtonLabel->SetText(Format(GetExpandedString("Tournaments.Details.PlayRound"), {round}));
  }

  const bool waitsForNext = tournament->reason == Reason::EnteredCurrentRoundCompletedNextNotActive;
  if (waitsForNext && round >= 1 && std::size_t(round) <= expanded->rounds.size()) {
    nextLook = DateTimeHelper::WhenToAsk(expanded->rounds[std::size_t(round - 1)].endDate);
  }
  const Round* current = TournamentFacts::CurrentRound(*tournament);
  const bool awaitsRound = tournament->reason == Reason::EnteredNotStarted;
  if (awaitsRound && current) nextLook = DateTimeHelper::WhenToAsk(current->startDate);

  switch (tournament->status) {
    case Status::Entered:
      return DisablePlayButton(awaitsRound ? ZuzuStrings::TournamentStatusMessageEntered()
                                           : GetExpandedString("Shootouts.ShootoutsLandingPanel.Posted"));
    case Status::Over: return DisablePlayButton(GetExpandedString("Shootouts.TournamentEnded"));
    case Status::Played: {
      const bool mayPlayAgain = readyGo && current && current->playType == TournamentRoundType::Unlimited &&
                                tournament->reason == Reason::EnteredActiveUnlimitedPlayRoundScorePosted;
      if (!mayPlayAgain) return DisablePlayButton(ZuzuStrings::TournamentStatusMessagePlayed());
      return playButtonLabel->SetText(GetExpandedString("playAgain"));
    }
    case Status::NotEligible:
    case Status::MissedCut:
    case Status::Disqualified:
    case Status::Forfeited: return ShowBarredPlayButton();
    default: return;
  }
}

void Tournaments2021DetailCardEntry::ShowBarredPlayButton() {
  const auto details = TournamentLogic::GetTournamentDetails(tournament->id);
  const TournamentDataExpanded* dates = expanded ? expanded : details.get();  // ready-go records have no dates
  const bool opensLater = tournament->reason == Reason::NotEnteredNotStarted && dates;
  const bool isForOtherTier = tournament->reason == Reason::NotEnteredNoTier;
  playRoundButton->gameObject->SetActive(!opensLater && !isForOtherTier);
  playButtonTimerParent->SetActive(opensLater);
  tierRequirementParent->SetActive(isForOtherTier);
  if (opensLater) {
    nextLook = DateTimeHelper::WhenToAsk(dates->enterOpenDate);
    playButtonTimer->InitAndStartTimer(*nextLook);
  } else {
    DisablePlayButton(ZuzuStrings::TournamentStatusMessageNotEligible());
  }
}

// ---- The conditions
static std::string PinsText(HoleLocation pins) {
  switch (pins) {
    case HoleLocation::Easy: return ZuzuStrings::CourseDifficultyEasy();
    case HoleLocation::Medium: return ZuzuStrings::CourseDifficultyModerate();
    default: return ZuzuStrings::CourseDifficultyHard();
  }
}

void Tournaments2021DetailCardEntry::CreateRoundTabs() {
  const auto& all = TournamentFacts::Rounds(*tournament);
  const std::size_t current = expanded ? std::size_t(std::max(expanded->currentRound - 1, 0)) : 0;
  roundTabTable->SetActive(all.size() > 1);
  for (std::size_t i = 0; i < all.size() && all.size() > 1; ++i) {
    const auto tab = Instantiate(roundTabTemplate, roundTabTable);
    if (auto* label = tab->gameObject->FindInChildren<Label>(GameObject::Search::All))
      label->SetText(Format(GetExpandedString("Tournaments.Round"), {i + 1}));
    tab->Set(i == current);
    tab->onChange.Add(this, [this, i](Toggle* changed) {
      if (changed->Value()) UpdateDetailsForRound(i);
    });
  }
  if (readyGo && !all.empty()) {
    ShowConditions(all.front(), {readyGo->course, readyGo->greenSpeed, readyGo->windSpeed});
  } else {
    UpdateDetailsForRound(current);
  }
}

void Tournaments2021DetailCardEntry::UpdateDetailsForRound(std::size_t index) {
  const auto& all = TournamentFacts::Rounds(*tournament);
  if (index >= all.size()) return;
  const Round& round = all[index];
  ShowConditions(round, {round.course, round.greenSpeed, round.windSpeed});
}

void Tournaments2021DetailCardEntry::ShowConditions(const Round& round, const RoundConditions& conditions) {
  using CourseType = CourseOffer::CourseType;
  if (conditions.course) {
    courseDetail->SetText(conditions.course->userFriendlyName);
    if (conditions.course->courseType == CourseType::SkillChallenge)
      typeDetail->SetText(GetExpandedString("Game.ClosestToTheHole"));
    if (conditions.course->courseType == CourseType::StrokePlay)
      typeDetail->SetText(GetExpandedString("Game.StrokePlay"));
  }
  endsOnDetail->SetText(TournamentFacts::IsFieldComplete(*tournament)
                            ? DayOf(round.endDate)
                            : GetExpandedString("Tournaments.Details.EndDatePending"));
  windDetail->SetText(EnumConverter::WindSpeedToStringDisplay(conditions.wind));
  greenSpeedDetail->SetText(PanelLogic::ConvertGreenSpeedToString(float(conditions.greenSpeed.ToDouble()), false));
  playDetail->SetText(LocalizationLogic::TournamentRoundTypeToLocalizedString(round.playType));
  winnerDetail->SetText(GetExpandedString("TopScore"));
  pinsDetail->SetText(PinsText(round.holeLocation));
  liesDetail->SetText(GetExpandedString("Tournaments.Details.EvenLies"));
  cutDetail->SetText(TournamentStanding::CutText(round.cutline.value_or(Cutline())));
}

// ---- Ranking
// Whether the bracket has ended, for the player or for everybody.
static bool IsFinished(const BaseTournamentData& bracket) {
  return bracket.reason == Reason::EnteredCompletedTourneyReadyGoWithNoPlayoffNotOver ||
         bracket.status == Status::Over || bracket.status == Status::Forfeited ||
         bracket.status == Status::Disqualified;
}

void Tournaments2021DetailCardEntry::ShowLeaderboard() {
  const bool isBracket =
      dynamic_cast<const BracketTournamentData*>(readyGo) ||
      dynamic_cast<const BracketTournamentData*>(
          TournamentLogic::GetTournamentData(tournament->id, tournament->type, EventCalendarType::Bracket).get());
  const bool isSecret = readyGo && TournamentFacts::IsRankingSecret(*readyGo, tournament->status);
  const auto& boards = *TournamentLogic::tournamentLeaderboardDataMap;
  const auto board = boards.find(tournament->id);
  const bool hasRows = board != boards.end() && !board->second.empty();

  playerParent->gameObject->SetActive(false);
  placeholderParent->SetActive(isBracket || isSecret || !hasRows);
  leaderboardGrid->SetActive(!placeholderParent->IsActive());
  leaderboardButton->gameObject->SetActive(isBracket || !isSecret);
  if (isBracket && IsFinished(*tournament)) {
    placeholderLabel->SetText(GetExpandedString("Tournaments.Details.BracketFinished"));
  } else if (isBracket) {
    const Round* first = TournamentFacts::CurrentRound(*tournament);
    const int holes = first ? NumberOfHoles(first->courseMode) : 0;
    const auto& rounds = TournamentFacts::Rounds(*tournament);
    const bool isFinal = rounds.size() > 1 && rounds.back().startDate <= DateTime::UtcNow();
    placeholderLabel->SetText(
        Format(GetExpandedString(isFinal ? "Tournaments.Details.BracketFinal" : "Tournaments.Details.BracketHeader"),
               {holes ? holes : 18}));
  } else {
    placeholderLabel->SetText(
        GetExpandedString(isSecret ? "Tournaments.Card.ReadyGoBoard" : "Tournaments.Card.NoScores"));
  }
  if (placeholderParent->IsActive()) return;

  constexpr std::size_t shownRanks = 3;
  for (std::size_t i = 0; i < std::min(board->second.size(), shownRanks); ++i) {
    const auto entry = Instantiate(leaderboardEntryTemplate, leaderboardGrid);
    entry->gameObject->name = "LeaderboardEntry_" + ToText(i, "00");
    entry->Init(board->second[i], tournament->type);
  }
  ShowOwnRank();
}

void Tournaments2021DetailCardEntry::ShowOwnRank() {
  const bool hasPosted = tournament->status == Status::Played ||
                         tournament->reason == Reason::EnteredActiveUnlimitedPlayRoundScorePosted ||
                         tournament->reason == Reason::QPUnlimitedScorePosted;
  const auto details = TournamentLogic::GetTournamentDetails(tournament->id);
  if (!hasPosted || !details || !details->playerPosition) return;
  TournamentLeaderboardData own = *details->playerPosition;
  own.username = PlayerLogic::CurrentPlayer()->username;
  playerParent->gameObject->SetActive(true);
  playerParent->Init(own, tournament->type);
}

void Tournaments2021DetailCardEntry::LeaderboardEntry::Init(const TournamentLeaderboardData& row, TournamentType type) {
  rankLabel->SetText(ToText(row.position));
  nameLabel->SetText(row.username);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(row.country + ".png"), flag);
  scoreLabel->SetText(TournamentStanding::FinalScore(row.finalScore, type));
}
