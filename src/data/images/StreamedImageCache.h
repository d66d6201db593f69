#pragma once
#include <map>
#include <string>

#include "engine/draw/Texture.h"

// Images by name that several screens share. Nothing in the game uses it yet.
struct StreamedImageCache {
  enum class StreamedImageType { App, MainMenuTournament, ZazUraz };
  using Textures = std::map<std::string, Ref<Texture>>;

  Textures brandLogos, setupShotBrandNames, equipmentItemImages, courseLogos, mainMenuTournamentImages;

  void Clear() {
    for (Textures* textures :
         {&brandLogos, &setupShotBrandNames, &equipmentItemImages, &courseLogos, &mainMenuTournamentImages}) {
      for (const auto& [name, texture] : *textures) texture->Release();
      textures->clear();
    }
  }
};
