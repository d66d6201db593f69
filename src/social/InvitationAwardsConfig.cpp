#include "social/InvitationAwardsConfig.h"

#include "data/Downloaded.h"

InvitationAwardsConfig& InvitationAwardsConfig::Instance() { return Downloaded<InvitationAwardsConfig>(); }

void InvitationAwardsConfig::Fields(XmlFields& f) { f.List(nullptr, "award", awards); }
void InvitationAwardsConfig::Award::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("referralCount", referralCount);
  f.Attribute("grantTo",
              [this](const std::string& text) { grantTo = text == "friend" ? AwardTo::Friend : AwardTo::Player; });
  f.Attribute("type", type);
  f.Attribute("minLevel", minLevel);
  f.Attribute("maxLevel", maxLevel);
  f.Attribute("code", code);
  f.Attribute("quantity", quantity);
  f.Attribute("description", description);
}
