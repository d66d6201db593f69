/*
 * Maps the validation settings of a tournament, and the branding nested in them, to XML elements
 * by name.
 */
#include "tournaments/TournamentValidationData.h"

void TournamentValidationData::Fields(XmlFields& f) {
  f.Element("BrandingType", brandingType);
  // Optional, unlike the other fields, and a structure of its own: its Fields method below names
  // the elements inside it.
  f.Element("BrandingOptions", brandingOptions);
  f.Element("BrandImageUrl", brandImageUrl);
  f.Element("TitleTextKey", titleTextKey);
  f.Element("ConsentTextKey", consentTextKey);
  f.Element("InvalidMessageKey", invalidMessageKey);
  f.Element("PrivacyPolicyUrl", privacyPolicyUrl);
  f.Element("InputMode", inputMode);
  f.Element("MinLength", minLength);
  f.Element("MaxLength", maxLength);
  f.Element("ValidRegex", validRegex);
  f.Element("TournamentGuid", tournamentGuid);
  // This name and the next begin with a small letter, unlike those above. XML names are
  // case-sensitive, so the spelling matters.
  f.Element("cardType", cardType);
  f.Element("order", order);
}

void TournamentValidationData::Branding::Fields(XmlFields& f) {
  f.Element("CustomLogo", customLogo);
  f.Element("CustomTitle", customTitle);
}

void TournamentValidationData::BrandingOptions::Fields(XmlFields& f) {
  f.Element("TournamentValidationBrandingOptionsCustom", customOptions);
  f.Element("TournamentValidationBrandingOptionsCreditCard", creditCardOptions);
}
