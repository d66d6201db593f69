/*
 * Maps the members shared by tournament records to XML elements. Derived records call this from
 * their own Fields and then add theirs, so a name bound here serves them too.
 */
#include "tournaments/BaseTournamentData.h"

void BaseTournamentData::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("Name", name);
  f.Element("Description", description);
  f.Element("EndDate", endDate);
  f.Element("EntryFee", entryFee);
  f.Element("TourneyGroup", tourneyGroup);
  f.Element("Type", type);
  f.Element("Status", status);
  f.Element("Reason", reason);
  f.Element("FileLocation", fileLocation);
  f.Element("SmallPromoUrl", smallPromoUrl);
  f.Element("MediumPromoUrl", mediumPromoUrl);
  f.Element("LargePromoUrl", largePromoUrl);
  f.Element("IsPrivate", isPrivateTournament);
  f.List("PlatformIds", "string", platformIds);
}
