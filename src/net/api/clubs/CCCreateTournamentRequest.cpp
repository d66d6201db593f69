/*
 * Turns the settings of a new tournament into one flat form. AddFields() writes what holds for the
 * whole tournament, then calls AddRound() for each entry of roundData, which writes that round's
 * fields under a numbered prefix. Whether it is a bracket affects both methods, and the game type
 * decides which fields a round has.
 */
#include "net/api/clubs/CCCreateTournamentRequest.h"

#include "net/transport/FormFields.h"

// Zero becomes an empty text, while 250 becomes "250".
static std::string AmountText(std::int32_t amount) { return amount ? std::to_string(amount) : std::string(); }

void CCCreateTournamentRequest::AddFields(FormFields& form) const {
  form.Add("gameType", gameType);
  form.Add("isBracket", isBracket);
  // Taken from its own field, not from roundData.size(), so callers keep the two in step.
  form.Add("numberOfRounds", numberOfRounds);
  form.Add("entryFee", AmountText(entryFee));
  form.Add("purse", AmountText(purse));
  form.Add("name", name);
  form.AddIfSet("description", description);
  form.AddIfSet("teeMarker", teeMarker);
  form.AddIfSet("flagImage", flagImage);
  form.Add("payoutRule", payoutRule);
  // A bracket has one duration for the whole; other tournaments send a duration with each round.
  if (isBracket) form.Add("globalDuration", globalDuration);
  form.AddIfSet("trophy", trophy);
  form.Add("prize", prize);
  form.Add("tierCodes", tierCodes);
  form.Add("startAtMidnight", startAtMidnight);
  form.Add("useApparelBonus", apparelBonus);
  // Rounds count from 1 in the form: roundData[0] gets the prefix "r1_", which gives names such as
  // r1_CourseCode.
  for (std::size_t i = 0; i < roundData.size(); ++i) AddRound(form, "r" + std::to_string(i + 1) + '_', roundData[i]);
}

void CCCreateTournamentRequest::AddRound(FormFields& form, const std::string& prefix,
                                         const ClubTournamentRound& round) const {
  const auto add = [&](const char* field, const auto& value) { form.Add(prefix + field, value); };
  const bool isStrokePlay = gameType == GameType::StrokePlay;
  add("CourseCode", round.selectedCourse.code);
  if (isStrokePlay) add("CourseMode", round.courseMode.value);
  if (!isBracket) {
    add("PlayType", round.playTypeSelection.value);
    add("Duration", round.roundDurationSelection.value);
    const std::string& shotClock = round.shotClockSelection.value;
    // A clock of "0" is left out, and skill challenges never send one.
    if (gameType != GameType::SkillChallenge && shotClock != "0") add("ShotClock", shotClock);
  }
  add("customClubs", round.useCustomClubs);
  if (isStrokePlay) add("TeeCode", round.teeSelection.value);
  add("WindSpeed", round.windSelection.value);
  add("GreenSpeed", round.greenSpeedSelection.value);
  add("AdvancedConditions", true);
  add("CutlineType", round.cutLinesType);
  add("CutlineValue", round.cutLinesValue);
  // Without a pin selection the field is still sent, with an empty text.
  if (isStrokePlay) add("PinCode", round.pinSelection ? round.pinSelection->code : std::string());
}
