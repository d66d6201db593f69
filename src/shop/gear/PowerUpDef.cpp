/*
 * Describes which XML attributes and elements fill a power-up definition. PowerUpDef::Fields
 * declares the inherited fields and then the nested elements, each described by the Fields method
 * of its own struct. The benefit name and the numbers that may be blank go through lambdas that
 * report whether the text could be read.
 */
#include "shop/gear/PowerUpDef.h"

#include "core/config/MobileConfigPlay.h"

void PowerUpDef::Fields(XmlFields& f) {
  // This override replaces the base method, so without this call the inherited fields would be
  // lost.
  NamedEquipmentDef::Fields(f);
  f.Element("powerUpParams", powerUpParams);
  f.Element("gameDisplay", gameDisplay);
  f.Element("premierMembershipData", premierMembership);
  f.Element("ballEffectData", ballEffectData);
}

// Blank text is accepted and leaves the number at its current value. The lambda holds a reference,
// so it must not outlive the number.
static auto ZeroWhenEmpty(Decimal& number) {
  return [&number](const std::string& text) { return text.empty() || ReadText(text, number); };
}
void PowerUpDef::PowerUpParams::Fields(XmlFields& f) {
  f.Attribute("benefitType", [this](const std::string& text) {
    const auto found = FindEnumIgnoringCase<BenefitType>(text);
    // An unknown name keeps the current type, Xp on a fresh object, and is reported as a failure.
    benefitType = found.value_or(benefitType);
    return found.has_value();
  });
  f.Attribute("effect", ZeroWhenEmpty(effect));
  f.Attribute("duration", ZeroWhenEmpty(duration));
}
void PowerUpDef::GameDisplay::Fields(XmlFields& f) {
  f.Attribute("iconUrl", iconUrl);
  f.Attribute("iconClassId", iconClassId);
  f.Attribute("name", name);
}
void PowerUpDef::PremierMembershipData::Fields(XmlFields& f) {
  f.Attribute("xpBoost", xpBoost);
  f.Attribute("passGenerationRate", passGenerationRate);
  f.Attribute("passMaximum", passMaximum);
  f.Attribute("nextFreeScratcherDelay", nextFreeScratcherDelay);
  f.Attribute("freeGreenFeeEnabled", freeGreenFeeEnabled);
  f.Attribute("longerRentalEnabled", longerRentalEnabled);
}
void PowerUpDef::BallEffectData::Fields(XmlFields& f) {
  f.Attribute("code", code);
  f.Attribute("labelText", labelText);
}

// Defined here, because the layer of `MobileConfig` doesn't know `PowerUpDef`.
void MobileConfig::SlowMeterBoost::Fields(XmlFields& f) {
  f.Attribute("practiceGamesOnly", practiceGamesOnly);
  f.Attribute("tournamentEnabled", tournamentEnabled);
  f.Element("slowMeterBoostDef", slowMeterBoostDef);
}
