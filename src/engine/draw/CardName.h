#pragma once
#include <utility>

// Owns an OpenGL object. Once its context has ended, the name is dropped without deleting the object.
enum class CardKind { Texture, Buffer, VertexArray, Framebuffer, Renderbuffer, Program };

template <CardKind kind>
class CardName {
 public:
  CardName() = default;
  CardName(CardName&& other) noexcept : name(std::exchange(other.name, 0)), context(other.context) {}
  CardName& operator=(CardName&& other) noexcept {
    std::swap(name, other.name);
    std::swap(context, other.context);
    return *this;
  }
  ~CardName() { Free(); }

  unsigned Make();  // creates an object and frees the old one
  void Free();
  bool IsLive() const;
  unsigned operator*() const { return name; }

 private:
  unsigned name = 0;
  int context = 0;
};

using CardTexture = CardName<CardKind::Texture>;
using CardBuffer = CardName<CardKind::Buffer>;
using CardVertexArray = CardName<CardKind::VertexArray>;
using CardFramebuffer = CardName<CardKind::Framebuffer>;
using CardRenderbuffer = CardName<CardKind::Renderbuffer>;
using CardProgram = CardName<CardKind::Program>;
