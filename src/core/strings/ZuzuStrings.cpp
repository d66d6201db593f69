/*
 * Chooses a key from a value, such as a status, a device, a month or a tee code, and has
 * StringTable look it up. TapOrClick and its two siblings start from a finished text instead and
 * put the word for this build into its placeholders; GetFAQAppendixAnswer does both in turn.
 * Values without a text, such as month 13 or an unknown tee code, come back as an empty string,
 * not as an error.
 */
#include "core/strings/ZuzuStrings.h"

#include "core/terms/SwingDeviceType.h"
#include "core/terms/TournamentEnums.h"
#include "core/text/StringHelper.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "ui/device/DeviceLogic.h"

using StringTable::GetExpandedString, StringTable::GetString;

namespace ZuzuStrings {
// These names are the ends of the keys "shortJanuary" to "shortDecember" as well as the result of
// Months, so respelling one also changes the key that ShortMonth asks for.
static constexpr const char* monthNames[] = {"January", "February", "March",     "April",   "May",      "June",
                                             "July",    "August",   "September", "October", "November", "December"};

// The word differs by language, and so does its place in the text.
static std::string PutWord(const char* key, const std::string& text) {
  // Looked up once and passed in both forms; the text decides by its placeholder which one shows,
  // so a translation is free to start with the word or not.
  const std::string word = GetExpandedString(key);
  return Format(text, {word, StringHelper::CapitalizeFirstLetters(word)});
}
// The build decides, not the input in use at the moment: a mobile build gets the finger key even
// if a mouse is attached.
static const char* KeyFor(const char* finger, const char* mouse) {
  return DeviceLogic::IsMobileBuild() ? finger : mouse;
}
std::string TapOrClick(const std::string& text) { return PutWord(KeyFor("Generic.Tap", "Generic.Click"), text); }
std::string TappingOrClicking(const std::string& text) {
  return PutWord(KeyFor("Generic.Tapping", "Generic.Clicking"), text);
}
std::string TappedOrClicked(const std::string& text) {
  return PutWord(KeyFor("Generic.Tapped", "Generic.Clicked"), text);
}

std::string GetTournamentStatusMessage(PlayerTournamentStatus status) {
  switch (status) {
    case PlayerTournamentStatus::NotEligible: return TournamentStatusMessageNotEligible();
    case PlayerTournamentStatus::NotEntered: return TournamentStatusMessageNotEntered();
    case PlayerTournamentStatus::Entered: return TournamentStatusMessageEntered();
    case PlayerTournamentStatus::NeedsToPlay: return TournamentStatusMessageNeedsToPlay();
    case PlayerTournamentStatus::MissedCut: return TournamentStatusMessageMissedCut();
    case PlayerTournamentStatus::Disqualified: return TournamentStatusMessageDisqualified();
    case PlayerTournamentStatus::Played: return TournamentStatusMessagePlayed();
    case PlayerTournamentStatus::Over: return TournamentStatusMessageOver();
    case PlayerTournamentStatus::Forfeited: return TournamentStatusMessageForfeited();
    case PlayerTournamentStatus::NeedsToQualify: return TournamentStatusMessageNeedsToQualify();
    case PlayerTournamentStatus::NotEnteredReadyGoOpen: return TournamentStatusMessageNotEnteredReadyToGo();
    // Guest ends up here, as would a number outside the enumeration.
    default: return {};
  }
}
std::vector<std::string> gimmeText() {
  return {GetExpandedString("gimmeText1"), GetExpandedString("gimmeText2"), GetExpandedString("gimmeText3")};
}

std::string GetSwingDeviceString(SwingDeviceType device) {
  // The key is the device's name in lower case, so SkyTrak asks for "skytrak".
  return device == SwingDeviceType::None ? "" : GetString(ToLower(NameOf(device)));
}
std::string GetSwingDeviceMismatchError(SwingDeviceType expected, SwingDeviceType actual) {
  if (expected == actual) return {};
  const std::string expectedName = GetSwingDeviceString(expected), actualName = GetSwingDeviceString(actual);
  const std::string key = "error.text.swingdevicemismatch";
  // The devices differ from here on, so at most one of them is None, and the last return has two
  // real names to fill in.
  if (actual == SwingDeviceType::None) return GetExpandedString(key + ".actualnone", {{"SwingDevice", expectedName}});
  if (expected == SwingDeviceType::None) return GetExpandedString(key + ".expectednone", {{"SwingDevice", actualName}});
  return GetExpandedString(key, {{"ExpectedSwingDevice", expectedName}, {"ActualSwingDevice", actualName}});
}

std::string ShortMonth(int month) {
  // Month 5 reads index 4, "May", and asks for "shortMay".
  return month >= 1 && month <= 12 ? GetExpandedString(std::string("short") + monthNames[month - 1]) : "";
}
std::vector<std::pair<std::string, int>> Months() {
  std::vector<std::pair<std::string, int>> months;
  // The size is read before the pair is added, so the first name gets 0 + 1 = 1.
  for (const char* name : monthNames) months.emplace_back(name, int(months.size()) + 1);
  return months;
}
std::string AppendSingularOrPlural(const std::string& key, int count) {
  return key + (count == 1 ? ".Singular" : ".Plural");
}

static std::string AccountText(const char* pattern, bool isUnbound, const std::string& appendix) {
  // False and "1" turn "Account.{0}.FAQ.Answer{1}" into the key "Account.Bound.FAQ.Answer1".
  return GetExpandedString(Format(pattern, {isUnbound ? "Unbound" : "Bound", appendix}));
}
std::string GetFAQAppendixQuestion(bool isUnbound, const std::string& appendix) {
  return AccountText("Account.{0}.FAQ.Question{1}", isUnbound, appendix);
}
std::string GetFAQAppendixAnswer(bool isUnbound, const std::string& appendix) {
  // AccountText has already used up the {0} and {1} of the pattern; the ones filled here stand in
  // the text that came back.
  return TapOrClick(AccountText("Account.{0}.FAQ.Answer{1}", isUnbound, appendix));
}

std::string GetRiskPoolTeeName(std::string_view teeCode) {
  static constexpr std::pair<std::string_view, const char*> keys[] = {{"Tee_1", "CourseDifficultyEasy"},
                                                                      {"Tee_2", "CourseDifficultyModerate"},
                                                                      {"Tee_3", "CourseDifficultyHard"},
                                                                      {"Tee_4", "CourseDifficultyVeryHard"},
                                                                      {"Tee_Tier", "tier"}};
  // Comparing string_views compares their characters, so the code may come from any buffer.
  for (const auto& [code, key] : keys) {
    if (code == teeCode) return GetString(key);
  }
  return {};
}
}  // namespace ZuzuStrings
