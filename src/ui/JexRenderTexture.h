#pragma once
#include "engine/draw/Graphics.h"

class RenderTarget;

// What the graphics card draws into. Whoever takes a picture sets another one, and puts this one back.
// Nothing in the game uses it yet.
namespace JexRenderTexture {
inline RenderTarget* Active() { return &Graphics::Now().Target(); }
inline void SetActive(RenderTarget* texture) { Graphics::Now().SetTarget(texture); }
}  // namespace JexRenderTexture
