/*
 * Pairs the shaft and head models that a club can bring along.
 */
#pragma once
#include "data/MobileAssetDef.h"

struct EngineClubAssetDef {
  MobileAssetDef shaft, head;
  void Fields(XmlFields& f);
};
