/*
 * Creates and deletes OpenGL objects, with the call chosen at compile time by the kind. Each name
 * is kept with the context that made it, and a name is deleted only while that context is still
 * the current one.
 */
#include "engine/draw/CardName.h"

#include <epoxy/gl.h>

#include "engine/draw/Graphics.h"

template <CardKind kind>
unsigned CardName<kind>::Make() {
  Free();
  // Must come after Free, which still compares the old context.
  context = Graphics::Now().Context();
  if constexpr (kind == CardKind::Texture) glGenTextures(1, &name);
  if constexpr (kind == CardKind::Buffer) glGenBuffers(1, &name);
  if constexpr (kind == CardKind::VertexArray) glGenVertexArrays(1, &name);
  if constexpr (kind == CardKind::Framebuffer) glGenFramebuffers(1, &name);
  if constexpr (kind == CardKind::Renderbuffer) glGenRenderbuffers(1, &name);
  if constexpr (kind == CardKind::Program) name = glCreateProgram();
  return name;
}

template <CardKind kind>
bool CardName<kind>::IsLive() const {
  // Another context may use the same number for an object of its own, so the name alone proves
  // nothing. 0 means no object.
  return name && Graphics::Exists() && Graphics::Now().Context() == context;
}

template <CardKind kind>
void CardName<kind>::Free() {
  if (IsLive()) {
    if constexpr (kind == CardKind::Texture) glDeleteTextures(1, &name);
    if constexpr (kind == CardKind::Buffer) glDeleteBuffers(1, &name);
    if constexpr (kind == CardKind::VertexArray) glDeleteVertexArrays(1, &name);
    if constexpr (kind == CardKind::Framebuffer) glDeleteFramebuffers(1, &name);
    if constexpr (kind == CardKind::Renderbuffer) glDeleteRenderbuffers(1, &name);
    if constexpr (kind == CardKind::Program) glDeleteProgram(name);
  }
  name = 0;
}

// The members are defined here and not in the header, so every kind in use needs its instantiation
// to link.
template class CardName<CardKind::Texture>;
template class CardName<CardKind::Buffer>;
template class CardName<CardKind::VertexArray>;
template class CardName<CardKind::Framebuffer>;
template class CardName<CardKind::Renderbuffer>;
template class CardName<CardKind::Program>;
