#pragma once
#include "data/DefRepository.h"
#include "engine/data/XmlFields.h"
#include "engine/draw/Color.h"

// A ball colour, as a transform of the white ball's picture.
struct BallColorTransform {
  std::string id;
  float redMultiplier = 1, greenMultiplier = 1, blueMultiplier = 1;
  float redOffset = 0, greenOffset = 0, blueOffset = 0;
  std::string bgHex = "0xffffff";
  void Fields(XmlFields& f);

  Color BgColor() const;
};
using BallColorTransformRepository = DefRepository<BallColorTransform>;
