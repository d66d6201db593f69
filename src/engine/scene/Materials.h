#pragma once
#include <string>

#include "engine/draw/Material.h"

struct TemplateNode;

// Packaged materials and their textures. `resources/RenderObjects/README.md` describes the format.
namespace Materials {
// By its path under `resources/`, such as "Materials/ZWrite"; null if the file is missing. Each call creates a new
// material.
Ref<Material> Load(const std::string& path);
Ref<Material> Read(const TemplateNode& material);

// Accepts "Textures/Grass", "Textures/Grass repeat" or "gradient #FF0000 gold #0000FF". The texture is readable and
// shared by all callers; null if it can't be created.
Ref<Texture> LoadTexture(const std::string& text);
}  // namespace Materials
