#pragma once

namespace hotel {

void requestOffer();
// The server decides whether it costs anything. One renewal at a time: false when it did not go out.
bool requestRenewal();
// Paid ones, until a fighter of at least that class comes up.
bool requestRenewals(int wantedClass, int count);
// By its place in the offer, 0 to 5. Nobody is recruited from one that the player has not seen.
void requestRecruit(int slot);

void requestWishPoints();
// By its row in the wish table.
bool requestWish(int id);

}  // namespace hotel
