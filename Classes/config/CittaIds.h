#pragma once

// A mind art's id is its class times 100 plus its level. Each class is taught by one book, an item.
unsigned getCittaClassFromItemID(unsigned itemId);
unsigned getItemIDFromCittaID(unsigned cittaId);
unsigned getCittaIDLevel1FromItemID(unsigned itemId);
unsigned getCittaClassFromCittaID(unsigned cittaId);
