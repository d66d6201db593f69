#pragma once
#include <map>
#include <string>

#include "engine/draw/Material.h"
#include "engine/object/Component.h"

class MeshRenderer;

// Switches all meshes below its object between their own materials and transparent copies.
class Transparency final : public Component {
 public:
  enum class ShadowMode { DontUpdate, Update };  // Update: no shadows while transparent

  float defaultAlpha = 0.25f;  // set by every `SetTransparent(true)`
  std::string alphaShaderProperty = "_Alpha";

  // `needsZWrite` adds a depth-only pass, so that only an object's nearest surface is visible.
  void Init(bool needsZWrite, const std::string& transparentShaderName, ShadowMode mode);
  void SetTransparent(bool on);
  bool IsTransparent() const { return isTransparent; }
  float Alpha() const { return alpha; }
  void SetAlpha(float to);

  void Destroyed() override;

 private:
  void MakeTransparent(MeshRenderer& renderer);
  void MakeOpaque(MeshRenderer& renderer);
  Ref<Material> TransparentCopyOf(const Ref<Material>& material);
  bool HasCopies(const MeshRenderer& renderer) const;
  void SetShadows(MeshRenderer& renderer, bool on) const;

  float alpha = 0.25f;
  bool isTransparent = false;
  ShadowMode shadowMode = ShadowMode::DontUpdate;
  std::string transparentShader;
  Ref<Material> zwriteMaterial;
  std::map<const Material*, Ref<Material>> transparentToOpaque, opaqueToTransparent;
};
