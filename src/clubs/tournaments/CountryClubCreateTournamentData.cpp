/*
 * Holds the choices made in the wizard and keeps them consistent with each other. The server's
 * settings supply the options, the setters adjust dependent values when the number of rounds or
 * the game type changes, and RequestData copies everything into a new request. That request serves
 * both for publishing and for detecting changes, so building it leaves the data untouched.
 */
#include "clubs/tournaments/CountryClubCreateTournamentData.h"

#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "engine/data/Conversion.h"
#include "net/api/clubs/CCCreateTournamentRequest.h"

using Data = CountryClubCreateTournamentData;

// The result points into the vector and is valid only until the vector changes. An index out of
// range gives null.
const LevelOption* OptionAt(const std::vector<LevelOption>& options, int index) {
  return index >= 0 && std::size_t(index) < options.size() ? &options[std::size_t(index)] : nullptr;
}
// Options are matched by value alone; -1 means that the value isn't offered.
int IndexOf(const std::vector<LevelOption>& options, const LevelOption& chosen) {
  const auto found = std::ranges::find(options, chosen.value, &LevelOption::value);
  return found == options.end() ? -1 : int(found - options.begin());
}

// Existing rounds keep their settings. New rounds copy the clubs and the shot clock of the first round, and in a
// bracket all of its settings.
void Data::SetRounds(TournamentRounds kind) {
  // Read before rounds is changed, to notice a switch between the two kinds below.
  const bool wasBracket = IsBracket();
  rounds = kind;
  // A bracket has four rounds; otherwise the enum's number is the count.
  const std::size_t count = IsBracket() ? 4 : std::size_t(kind);
  while (roundData.size() < count) {
    // There must be at least one round already. The reference is fetched anew on each pass because
    // push_back may move the rounds in memory.
    const RoundData& first = roundData.front();
    RoundData added = IsBracket() ? first : RoundData();
    added.shotClockSelection = first.shotClockSelection;
    added.useCustomClubs = first.useCustomClubs;
    roundData.push_back(std::move(added));
  }
  roundData.resize(count);
  // If two rounds remain, a currentRound of 4 becomes 2.
  currentRound = std::min(currentRound, int(count));
  if (IsBracket() == wasBracket) return;
  if (IsBracket()) LetRoundsFitBracket();
  if (!payOutSelection) return;
  // The option for the winner has a different index in each kind, so the selection must be
  // replaced even if it was the winner before. If the option is missing, the selection is cleared.
  const LevelOption* usual = PayoutOption(Payout::Winner);  // the only payout that both kinds offer
  payOutSelection = usual ? std::optional(*usual) : std::nullopt;
}

// All rounds of a bracket have the same duration and allow a single try. Without a duration, the rounds page wasn't
// open yet and will set both values.
void Data::LetRoundsFitBracket() {
  // A copy, since the loop below also writes to the first round.
  const RoundData first = roundData.front();
  if (first.roundDurationSelection.value.empty()) return;
  bracketDurationSelection = first.roundDurationSelection;
  const LevelOption* single = OptionAt(settingsData.playTypeOptions, 1);
  for (RoundData& round : roundData) {
    round.roundDurationSelection = first.roundDurationSelection;
    if (single) round.playTypeSelection = *single;
  }
}

void Data::SetGameType(GameType type) {
  if (type != gameType) useDefaultCourse = true;
  gameType = type;
  SetRounds(rounds);
}

void Data::HandleClubSettings(const CCTourneyClubSettings& settings) {
  memberCount = settings.currentMemberCount;
  builderCredits = settings.courseBuilderCurrency;
  // With a maximum of 2, one existing tournament leaves room and two don't.
  canBeFree = settings.freeTourneys < settings.maxFreeTourneys;
  canHaveFee = settings.paidTourneys < settings.maxPaidTourneys;
  // An empty list keeps the assets already there.
  if (!settings.assets.empty()) teeAssets = settings.assets;
}

void Data::HandleCourseSettings(CCTourneySettings settings) {
  settingsData = std::move(settings);
  // The values are text, so they are compared as numbers: "720" comes before "1440", which sorting
  // as text would reverse. Text that isn't a number sorts as 0.
  std::ranges::sort(settingsData.roundDurationOptions, {},
                    [](const LevelOption& option) { return FromText<std::int32_t>(option.value).value_or(0); });
}

void Data::SetCourse(const CCCourse& course) {
  SetCourseAndConfig(course, CourseConfig::Instance().FindByCourseId(course.code));
}
void Data::SetCourseAndConfig(const CCCourse& course, const CourseConfig::Course* config) {
  // A missing config is only logged. The course is selected all the same, so courseConfig can be
  // null.
  if (!config) DebugUtils::LogError("no course config found for course code " + course.code);
  CurrentRoundData().selectedCourse = course;
  CurrentRoundData().courseConfig = config;
}

const LevelOption* Data::PayoutOption(Payout payout) const {
  // The payouts are found by position: 0 and 1 belong to brackets, 2 to 4 to the other
  // tournaments. A different order in the settings would select the wrong rule, and a shorter list
  // gives null.
  const auto at = [this](int index) { return OptionAt(settingsData.payOutRuleOptions, index); };
  switch (payout) {
    case Payout::Winner: return at(IsBracket() ? 0 : 2);
    case Payout::Top4: return IsBracket() ? at(1) : nullptr;
    case Payout::Top3: return IsBracket() ? nullptr : at(3);
    case Payout::Top10: return IsBracket() ? nullptr : at(4);
  }
  return nullptr;
}
bool Data::IsPayout(Payout payout) const {
  const LevelOption* option = PayoutOption(payout);
  // The selection is a copy of an option, so values are compared, not addresses.
  return option && payOutSelection && option->value == payOutSelection->value;
}

Ref<CCCreateTournamentRequest> Data::RequestData() const {
  auto request = New<CCCreateTournamentRequest>();
  request->gameType = gameType;
  request->isBracket = IsBracket();
  request->numberOfRounds = std::int32_t(roundData.size());
  request->entryFee = entryFee;
  request->purse = purse;
  request->name = tournamentName;
  request->description = tournamentDescription;
  request->tierCodes = tierCodes;
  request->startAtMidnight = startAtMidnight;
  request->apparelBonus = apparelBonus;
  if (markerAsset) request->teeMarker = markerAsset->code;
  if (flagAsset) request->flagImage = flagAsset->code;
  // A free tournament has no payout rule or trophy, even if a rule was selected earlier.
  if (!IsFree()) {
    if (payOutSelection) request->payoutRule = payOutSelection->value;
    if (!settingsData.trophyOptions.empty()) request->trophy = settingsData.trophyOptions.front().value;
  }
  // The prize is the last option, whereas the trophy is the first, and it is set for free
  // tournaments too.
  if (!settingsData.prizeOptions.empty()) request->prize = settingsData.prizeOptions.back().value;
  if (IsBracket() && bracketDurationSelection) request->globalDuration = bracketDurationSelection->value;
  request->roundData = roundData;
  return request;
}
