/*
 * Sends the gear a player wears and, if given, a second outfit for looks, then ties both outfits
 * in the reply to their fields. One helper writes both, and a prefix keeps their parameter names
 * apart.
 */
#include "net/api/equipment/SetPlayerEquippedGearRequest.h"

#include "net/transport/game/RequestParameters.h"

// With the prefix "Appearance", the shirt goes out as "AppearanceShirtCode"; with an empty prefix,
// as "ShirtCode". Pieces that aren't set are left out.
static void AddGear(RequestParameters& parameters, const std::string& prefix, const PlayerEquippedGear& gear) {
  parameters.AddIfSet(prefix + "HeadwearCode", gear.headwearCode);
  parameters.AddIfSet(prefix + "HeadwearAssetId", gear.headwearAssetId);
  parameters.AddIfSet(prefix + "ShirtCode", gear.shirtCode);
  parameters.AddIfSet(prefix + "ShirtAssetId", gear.shirtAssetId);
  parameters.AddIfSet(prefix + "PantsCode", gear.pantsCode);
  parameters.AddIfSet(prefix + "PantsAssetId", gear.pantsAssetId);
  parameters.AddIfSet(prefix + "GloveCode", gear.gloveCode);
  parameters.AddIfSet(prefix + "GloveAssetId", gear.gloveAssetId);
  parameters.AddIfSet(prefix + "FootwearCode", gear.footwearCode);
  parameters.AddIfSet(prefix + "FootwearAssetId", gear.footwearAssetId);
}
void SetPlayerEquippedGearRequest::AddRequestParameters(RequestParameters& parameters) const {
  AddGear(parameters, "", playerEquippedGear);
  // Without an appearance outfit, no parameter with this prefix is sent.
  if (playerAppearanceGear) AddGear(parameters, "Appearance", *playerAppearanceGear);
}

void SetPlayerEquippedGearResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("EquippedGear", playerEquippedGear);
  f.Element("EquippedGearAppearance", playerAppearanceGear);
}
