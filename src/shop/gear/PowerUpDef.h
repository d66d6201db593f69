/*
 * Holds what the catalogue says about a power-up, apart from any player's copy of it. Common
 * values sit in powerUpParams and gameDisplay, while two optionals carry data that only some kinds
 * have. Readers tell the kinds apart by benefitType or by which optional is filled.
 */
#pragma once
#include "engine/data/Decimal.h"
#include "shop/equipment/BagDef.h"

// PowerUpParams::Fields matches these names against the XML, ignoring case, so renaming one
// changes which text is accepted.
ENUM(PowerUpBenefit, Xp, RuvizuDid, DoraVez, LevelUp, SpeedUpBoost, SpeedUpBoostPlus, SpeedUpBoostUltra, CourseNotebook,
     CountryClubTicket, SlowMeter, CoinSpin, PremierMembership, ZuzuBallEffects, WinnersCircleShot, CoinScratcher,
     CountryClubCourse, CountryClubSuperTicket)

// A temporary benefit: boosts, aids, ball effects, passes and memberships.
struct PowerUpDef final : NamedEquipmentDef {
  using BenefitType = PowerUpBenefit;

  struct PowerUpParams {
    BenefitType benefitType = BenefitType::Xp;
    Decimal effect;    // its strength
    Decimal duration;  // for ball effects: the number of uses
    void Fields(XmlFields& f);
  };
  struct GameDisplay {
    std::string iconUrl, iconClassId, name;
    void Fields(XmlFields& f);
  };
  struct PremierMembershipData {
    Decimal xpBoost;
    std::int32_t passGenerationRate = 0, passMaximum = 0, nextFreeScratcherDelay = 0;
    std::int32_t freeGreenFeeEnabled = 0, longerRentalEnabled = 0;
    void Fields(XmlFields& f);
  };
  struct BallEffectData {
    std::string code, labelText;
    void Fields(XmlFields& f);
  };

  PowerUpParams powerUpParams;
  GameDisplay gameDisplay;
  std::optional<PremierMembershipData> premierMembership;  // only for memberships
  std::optional<BallEffectData> ballEffectData;            // only for ball effects
  void Fields(XmlFields& f) override;

  // The presence of the data decides here, not benefitType.
  bool IsPremierMembership() const { return premierMembership.has_value(); }
};
