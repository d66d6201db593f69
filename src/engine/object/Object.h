#pragma once
#include <cstddef>
#include <type_traits>
#include <utility>

// The base of everything that is shared by reference: game objects, components, listeners, requests. Only for the main
// thread.
class Object {
 public:
  Object() : life(new Life{this}) {}
  virtual ~Object();
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;

  struct Life {  // outlives the object while a `Weak` refers to it
    Object* object;
    int holders = 0;
    int lookers = 1;
    bool destroyed = false;
  };
  Life* const life;
};

inline bool Exists(const Object* object) { return object && !object->life->destroyed; }

inline void Hold(Object* object) {
  if (object) ++object->life->holders;
}
inline void LetGo(Object* object) {
  if (!object || --object->life->holders > 0) return;
  object->life->holders = 1 << 20;  // so that references inside the destructor don't delete it again
  delete object;
}
inline void Look(Object::Life* life) {
  if (life) ++life->lookers;
}
inline void LookAway(Object::Life* life) {
  if (life && --life->lookers == 0) delete life;
}

// In optimised builds, using a null reference throws, which ends only the current handler or routine. In other builds
// the sanitizers report the line.
[[noreturn]] void ThrowNullReference();
template <class T>
T* Used(T* object) {
#ifdef NDEBUG
  if (!object) [[unlikely]]
    ThrowNullReference();
#endif
  return object;
}

// Keeps an object in memory. Once the object is destroyed, the reference tests false and converts to null, but `->`
// still reads its data. Stores the base class, so that a forward declaration is enough for members.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  explicit Ref(T* target) : object(target) { Hold(object); }  // explicit, so that `row->panel = this` requires a `Weak`
  Ref(const Ref& other) : object(other.object) { Hold(object); }
  Ref(Ref&& other) noexcept : object(std::exchange(other.object, nullptr)) {}
  template <class U>
    requires(!std::is_same_v<T, U> && std::is_convertible_v<U*, T*>)
  Ref(const Ref<U>& other) : object(other.object) {
    Hold(object);
  }
  ~Ref() { LetGo(object); }
  Ref& operator=(Ref other) noexcept {
    std::swap(object, other.object);
    return *this;
  }

  T* operator->() const { return static_cast<T*>(Used(object)); }
  T& operator*() const { return *static_cast<T*>(Used(object)); }
  explicit operator bool() const { return Exists(object); }
  operator T*() const { return Exists(object) ? static_cast<T*>(object) : nullptr; }

 private:
  template <class>
  friend class Ref;
  Object* object = nullptr;
};

// Refers to an object without keeping it in memory. Converts from plain pointers such as `this`.
template <class T>
class Weak {
 public:
  Weak() = default;
  Weak(std::nullptr_t) {}
  Weak(T* target) : life(target ? static_cast<Object*>(target)->life : nullptr) { Look(life); }
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Weak(const Ref<U>& target) : Weak(static_cast<U*>(target)) {}
  Weak(const Weak& other) : life(other.life) { Look(life); }
  Weak(Weak&& other) noexcept : life(std::exchange(other.life, nullptr)) {}
  ~Weak() { LookAway(life); }
  Weak& operator=(Weak other) noexcept {
    std::swap(life, other.life);
    return *this;
  }

  operator T*() const { return life && !life->destroyed ? static_cast<T*>(life->object) : nullptr; }
  T* operator->() const { return Used<T>(*this); }

 private:
  Object::Life* life = nullptr;
};

template <class T, class... Args>
Ref<T> New(Args&&... args) {
  return Ref<T>(new T(std::forward<Args>(args)...));
}
