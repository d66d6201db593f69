/*
 * Fills the form with the club id and count, and maps each news entry, with its nested author,
 * from XML elements.
 */
#include "net/api/clubs/GetCountryClubActivityRequest.h"

void GetCountryClubActivityRequest::AddFields(FormFields& form) const {
  // Both values also stand in the URL that the constructor builds.
  form.Add("countryClubId", csClubId);
  form.Add("count", count);
}

void CountryClubActivityData::Fields(XmlFields& f) {
  f.Element("Id", id);
  f.Element("Author", author);
  f.Element("Body", body);
  f.Element("MarkdownBody", markdownBody);
  f.Element("TextBody", textBody);
  f.Element("DateCreated", dateCreated);
}

void CountryClubActivityData::Author::Fields(XmlFields& f) {
  f.Element("UserID", userId);
  f.Element("Username", username);
  f.Element("DisplayName", displayName);
}
