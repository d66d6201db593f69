#pragma once
#include <string>

#include "engine/draw/Material.h"

struct TemplateNode;

// Packaged materials and their textures. How they are written: `resources/RenderObjects/README.md`.
namespace Materials {
// By its path under `resources/`, "Materials/ZWrite". Each call answers a new one; absent when there is no such file.
Ref<Material> Load(const std::string& path);
Ref<Material> Read(const TemplateNode& material);

// "Textures/Grass", "Textures/Grass repeat" or "gradient #FF0000 gold #0000FF". Readable, and shared by all who ask
// for the same. Absent when it can't be made.
Ref<Texture> LoadTexture(const std::string& text);
}  // namespace Materials
