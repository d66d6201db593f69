/*
 * Binds a club's identity, pictures and playing values to XML.
 */
#include "net/api/catalogue/GetSetOfTheWeekRequest.h"

void CustomClub::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("GameObjectID", gameObjectId);
  f.Element("Name", name);
  f.Element("Logo", logo);
  f.Element("Image", image);
  // The element is called Type, while the field is clubType.
  f.Element("Type", clubType);
  // Distance and trajectory are kept as text; the values from precision on are numbers.
  f.Element("Distance", distance);
  f.Element("Trajectory", trajectory);
  f.Element("Precision", precision);
  f.Element("Forgiveness", forgiveness);
  f.Element("MeterSpeed", meterSpeed);
  f.Element("ShotShaping", shotShaping);
  f.Element("Spin", spin);
  f.Element("Balance", balance);
}
