#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/data/DateTime.h"

// Choices for the forms that ask for a birthday and a country. The parts of a date are texts: "29", "February", "2004".
namespace PlayerVerificationLogic {
// An unknown month or year counts as the current one.
std::vector<std::string> ListOfDays(const std::string& month, const std::string& year);
std::vector<std::string> ListOfYears();  // the current one and the hundred before it
std::vector<std::string> ListOfMonths();
std::vector<std::string> ListOfCountries();
std::vector<std::string> ListOfStatesForCountry(const std::string& country);  // "--" for one without states

// False for the current year, which both forms show first: the server accepts a birthday only once, so a hasty press
// must not send it.
bool IsBirthYear(const std::string& year);

// A day that the month doesn't have counts as its last day, and a future date as today.
DateTime ReadBirthday(const std::string& day, const std::string& month, const std::string& year);
}  // namespace PlayerVerificationLogic
