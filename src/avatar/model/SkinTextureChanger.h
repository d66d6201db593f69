#pragma once
#include "engine/draw/Texture.h"
#include "engine/object/Component.h"

// Gives a figure another skin by exchanging textures that are known by their names. Nothing in the game uses it yet.
class SkinTextureChanger final : public Component {
 public:
  struct TextureSwap {
    Ref<Texture> texture;
    std::string baseTextureName;
  };
  Color colorTint;
  std::vector<TextureSwap> textureSwap;

  void UpdateSkinColor(const GameObject& avatar) const;
};
