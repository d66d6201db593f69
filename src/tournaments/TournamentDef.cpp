/*
 * Maps a tournament's pictures and the duration of the loader's ad to XML attributes that have the
 * same names as the members.
 */
#include "tournaments/TournamentDef.h"

#include "engine/data/XmlFields.h"

void TournamentDef::Fields(XmlFields& f) {
  f.Attribute("assetUrl", assetUrl);
  f.Attribute("dialogSponsor", dialogSponsor);
  f.Attribute("inGameSponsor", inGameSponsor);
  f.Attribute("replaySponsor", replaySponsor);
  f.Attribute("loaderPanel", loaderPanel);
  f.Attribute("mobileInGameSponsor", mobileInGameSponsor);
  f.Attribute("loaderAdDuration", loaderAdDuration);
}
