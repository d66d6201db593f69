#pragma once
#include "engine/draw/Graphics.h"

class RenderTarget;

// The current render target. Code that renders to another target must restore this one afterwards.
// Nothing in the game uses it yet.
namespace JexRenderTexture {
inline RenderTarget* Active() { return &Graphics::Now().Target(); }
inline void SetActive(RenderTarget* texture) { Graphics::Now().SetTarget(texture); }
}  // namespace JexRenderTexture
