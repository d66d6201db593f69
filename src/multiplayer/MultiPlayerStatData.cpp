/*
 * Maps a player's wins, losses and draws to XML attributes.
 */
#include "multiplayer/MultiPlayerStatData.h"

void MultiPlayerStatData::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Wins", wins);
  f.Attribute("Losses", losses);
  f.Attribute("Draws", draws);
}
