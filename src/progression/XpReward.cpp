/*
 * Maps a game's experience reward to its three XML attributes.
 */
#include "progression/XpReward.h"

void XpReward::Fields(XmlFields& f) {
  f.Attribute("isProcessed", isProcessed);
  f.Attribute("xpRewardAmt", xpRewardAmt);
  f.Attribute("key", key);
}
