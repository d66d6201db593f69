#pragma once
#include <optional>
#include <string>

#include "engine/data/Regex.h"

class XmlFields;
struct TournamentValidationData;

// Texts from a tournament's own file, for the screens that ask for its code.
struct TournamentValidationConfig {
  static constexpr const char* XmlName = "tournamentValidationConfig";

  std::string enterCodeTitle, enterCodeWarningText, agreeRulesText, agreeRulesSubText;
  bool shouldShowConfirmation = false;
  void Fields(XmlFields& f);
};

// What the player is asked before entering a tournament: a code, or the digits of a sponsor's card.
struct TournamentValidationForm {
  struct Rules {
    std::string text, subText;
  };

  std::string tournamentGuid;
  std::string title, warning, logo, badCode;  // texts, and the name of a picture
  std::string progress;
  bool tellsOfFailures = true;  // false: a failed request counts as a wrong card
  bool isNumber = false;
  int maxLength = 0;           // 0: any
  Regex valid{""};             // accepted input
  std::optional<Rules> rules;  // to agree to afterwards

  static bool AsksForCard(const TournamentValidationData& data);
  static TournamentValidationForm ForCard(const TournamentValidationData& data);
  static TournamentValidationForm ForCode(const TournamentValidationData& data,
                                          const TournamentValidationConfig& config);
};
