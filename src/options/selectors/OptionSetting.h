#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/draw/Color.h"

// How a tile shows an option: its title, and an icon with a text for each value, in their order.
struct OptionSetting {
  struct Selection {
    std::string atlas;  // empty: `spriteName` is a short text instead of an icon
    std::string spriteName, description;
  };

  std::string header;
  std::optional<Color> headerColor;
  std::optional<std::int32_t> price;  // credits
  bool hasFadeTween = true;           // dim the icon while the option is off
  std::vector<Selection> selections;

  void CreateSelection(std::string atlas, std::string spriteName, std::string description) {
    selections.push_back({std::move(atlas), std::move(spriteName), std::move(description)});
  }
};
