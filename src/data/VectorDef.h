/*
 * Adapts vectors and colours to the XML field interface through references, so that the fields
 * work on the caller's own variable.
 */
#pragma once
#include "engine/data/XmlFields.h"
#include "engine/draw/Color.h"
#include "engine/object/Transform.h"

// Vectors and colours as elements: f.Element("scale", VectorDef{scale});
template <class Vector>
struct VectorDef {
  // The referenced vector must outlive this adapter.
  Vector& value;
  void Fields(XmlFields& f) {
    static constexpr const char* names[] = {"x", "y", "z", "w"};
    // A vector of length 3 uses x, y and z; there are names for four components at most.
    for (int i = 0; i < Vector::length(); ++i) f.Attribute(names[i], value[i]);
  }
};
template <class Vector>
VectorDef(Vector&) -> VectorDef<Vector>;

struct ColorDef {
  Color& value;
  void Fields(XmlFields& f) {
    f.Attribute("r", value.r);
    f.Attribute("g", value.g);
    f.Attribute("b", value.b);
    f.Attribute("a", value.a);
  }
};
