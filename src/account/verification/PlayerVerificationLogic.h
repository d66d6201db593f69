#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/data/DateTime.h"

// What the forms that ask for a birthday and a country offer, and what they make of the choices. Dates are chosen as
// texts: "29", "February", "2004".
namespace PlayerVerificationLogic {
// An unknown month or year counts as the current one.
std::vector<std::string> ListOfDays(const std::string& month, const std::string& year);
std::vector<std::string> ListOfYears();  // the current one and the hundred before it
std::vector<std::string> ListOfMonths();
std::vector<std::string> ListOfCountries();
std::vector<std::string> ListOfStatesForCountry(const std::string& country);  // "--" for one without states

// Both forms begin with this year, and the server takes a birthday once: a hasty press would make anybody a child.
bool IsBirthYear(const std::string& year);

// A day that the month doesn't have counts as its last, and one that is yet to come as today.
DateTime ReadBirthday(const std::string& day, const std::string& month, const std::string& year);
}  // namespace PlayerVerificationLogic
