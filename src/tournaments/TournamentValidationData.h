#pragma once
#include "engine/data/XmlFields.h"

// A code, or the digits of a card, that a tournament asks for before a player may enter.
struct TournamentValidationData {
  struct Branding {
    std::string customLogo, customTitle;
    void Fields(XmlFields& f);
  };
  struct BrandingOptions {
    Branding customOptions, creditCardOptions;
    void Fields(XmlFields& f);
  };

  std::string brandingType;
  std::optional<BrandingOptions> brandingOptions;
  std::string brandImageUrl, titleTextKey, consentTextKey, invalidMessageKey, privacyPolicyUrl, inputMode;
  std::int32_t minLength = 0, maxLength = 0;
  std::string validRegex, tournamentGuid, cardType = "Mastercard", order = "first";
  void Fields(XmlFields& f);
};
