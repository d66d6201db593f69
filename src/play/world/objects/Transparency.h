#pragma once
#include <map>
#include <string>

#include "engine/draw/Material.h"
#include "engine/object/Component.h"

class MeshRenderer;

// Switches everything below its object between its own materials and see-through copies of them.
class Transparency final : public Component {
 public:
  enum class ShadowMode { DontUpdate, Update };  // Update: no shadows while it is see-through

  float defaultAlpha = 0.25f;  // whenever it becomes see-through
  std::string alphaShaderProperty = "_Alpha";

  // `needsZWrite`: a pass for the depth alone, so that only the nearest surface of a body shows.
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
