#pragma once
#include "engine/data/XmlFields.h"
#include "engine/data/XmlWriter.h"
#include "engine/object/Transform.h"

// Positions and rotations as attributes, all of them required. Nothing in the game uses it yet.
namespace XmlVector {
template <class Vector>
void Read(XmlFields& f, Vector& value, const char* suffix) {
  for (int i = 0; i < Vector::length(); ++i) f.RequiredAttribute((std::string(1, "xyz"[i]) + suffix).c_str(), value[i]);
}
template <class Vector>
void Write(XmlWriter& w, const Vector& value, const char* suffix) {
  for (int i = 0; i < Vector::length(); ++i) w.Attribute(std::string(1, "xyz"[i]) + suffix, value[i]);
}

inline void ReadPosition2(XmlFields& f, Vector2& value) { Read(f, value, "Pos"); }
inline void ReadPosition3(XmlFields& f, Vector3& value) { Read(f, value, "Pos"); }
inline void ReadRotation2(XmlFields& f, Vector2& value) { Read(f, value, "Rot"); }
inline void ReadRotation3(XmlFields& f, Vector3& value) { Read(f, value, "Rot"); }
inline void WritePosition2(XmlWriter& w, const Vector2& value) { Write(w, value, "Pos"); }
inline void WritePosition3(XmlWriter& w, const Vector3& value) { Write(w, value, "Pos"); }
inline void WriteRotation2(XmlWriter& w, const Vector2& value) { Write(w, value, "Rot"); }
inline void WriteRotation3(XmlWriter& w, const Vector3& value) { Write(w, value, "Rot"); }
}  // namespace XmlVector
