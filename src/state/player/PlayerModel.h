#pragma once
#include "engine/data/XmlFields.h"

// The looks of a player's avatar.
struct PlayerModel {
  std::string faceCode, skinToneCode, hairStyleCode, hairColorCode, headCode;
  void Fields(XmlFields& f);
};
