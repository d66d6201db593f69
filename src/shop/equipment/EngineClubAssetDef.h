#pragma once
#include "data/MobileAssetDef.h"

// The two models of a club.
struct EngineClubAssetDef {
  MobileAssetDef shaft, head;
  void Fields(XmlFields& f);
};
