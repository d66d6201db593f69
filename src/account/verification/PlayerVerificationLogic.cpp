#include "account/verification/PlayerVerificationLogic.h"

#include <algorithm>

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Conversion.h"
#include "options/language/CountryConfig.h"

static int MonthNumber(const std::string& name) {
  for (const auto& [month, number] : ZuzuStrings::Months()) {
    if (month == name) return number;
  }
  return DateTime::Now().Month();
}
static int YearNumber(const std::string& text) {
  const int current = DateTime::Now().Year();
  int year = 0;
  return ReadText(text, year) ? std::clamp(year, current - 100, current) : current;
}
static std::vector<std::string> Numbers(int from, int to) {
  std::vector<std::string> texts;
  const int step = from <= to ? 1 : -1;
  for (int number = from; number != to + step; number += step) texts.push_back(ToText(number));
  return texts;
}

namespace PlayerVerificationLogic {
std::vector<std::string> ListOfDays(const std::string& month, const std::string& year) {
  return Numbers(1, DateTime::DaysInMonth(YearNumber(year), MonthNumber(month)));
}
std::vector<std::string> ListOfYears() {
  const int current = DateTime::Now().Year();
  return Numbers(current, current - 100);
}
std::vector<std::string> ListOfMonths() {
  std::vector<std::string> names;
  for (const auto& [month, number] : ZuzuStrings::Months()) names.push_back(month);
  return names;
}
std::vector<std::string> ListOfCountries() {
  std::vector<std::string> names;
  for (const auto& country : CountryConfig::Instance().countries) names.push_back(country.name);
  return names;
}
std::vector<std::string> ListOfStatesForCountry(const std::string& name) {
  std::vector<std::string> states;
  for (const auto& country : CountryConfig::Instance().countries) {
    if (country.name != name) continue;
    for (const auto& state : country.states) states.push_back(state.abbreviation);
    break;
  }
  return states.empty() ? std::vector<std::string>{"--"} : states;
}

bool IsBirthYear(const std::string& year) { return YearNumber(year) < DateTime::Now().Year(); }

DateTime ReadBirthday(const std::string& day, const std::string& month, const std::string& year) {
  const int y = YearNumber(year), m = MonthNumber(month);
  int d = 1;
  ReadText(day, d);
  return std::min(DateTime(y, m, std::clamp(d, 1, DateTime::DaysInMonth(y, m))), DateTime::Now().Date());
}
}  // namespace PlayerVerificationLogic
